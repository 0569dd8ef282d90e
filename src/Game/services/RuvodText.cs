namespace system;

public static class RuvodText
{
    public static string LT(string text) => throw new NotImplementedException();
    public static string LT(string text, string arg) => throw new NotImplementedException();
    public static string LT(string text, int arg) => throw new NotImplementedException();
}
