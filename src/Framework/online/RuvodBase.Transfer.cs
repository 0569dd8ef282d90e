namespace ruvod.vavoz.system;

partial class RuvodBase
{
    public static string URL_SP => throw new NotImplementedException();
}
