namespace ruvod.vavoz.util;

public static class Log
{
    public static void Info(string message)
    {
        if (Config.PRINT) Console.WriteLine(message);
    }
}
