namespace ruvod.vavoz.iOSsupport;

/// <summary>Games that older editions left on a phone, of which there are none here.</summary>
public static class RecordUtil
{
    public static byte[]? GetOldSave(string path) => null;
}
