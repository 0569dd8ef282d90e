namespace ruvod.vavoz.util;

/// <summary>Writes and reads itself.</summary>
public interface ISerializable
{
    void Serialize(OutputStream stream);
    void Deserialize(InputStream stream);
}
