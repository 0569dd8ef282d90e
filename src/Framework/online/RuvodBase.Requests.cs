namespace ruvod.vavoz.system;

partial class RuvodBase
{
    public static bool IsDevelopment => throw new NotImplementedException();
    public static string MakeQuery(string key, string? value) => throw new NotImplementedException();
    public static string MakeQuery(string key, int value) => throw new NotImplementedException();
    public string MakeUrl(string cgi, byte[]? body = null) => throw new NotImplementedException();
    public byte[][] HttpConnect(string url, byte[]? body, bool check, bool split) => throw new NotImplementedException();
    public static byte[]? Connect(string cgi, byte[]? body = null) => throw new NotImplementedException();
    public static byte[][]? Connect(string? cgi, byte[]? body, bool split, bool autoLogin) => throw new NotImplementedException();
    public static string GetCommonServer() => throw new NotImplementedException();
    public static string GetPaymentHost() => throw new NotImplementedException();
    public virtual void Connected(string? cgi, byte[]? send, bool split) => throw new NotImplementedException();
}
