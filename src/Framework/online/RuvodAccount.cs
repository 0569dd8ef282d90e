namespace ruvod.vavoz.system;

public static class RuvodAccount
{
    public static string Key => throw new NotImplementedException();
    public static string UserObjectId { get; set; } = "";
}
