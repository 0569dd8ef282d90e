namespace form;

public partial class SubForm
{
    public static SubForm MakeEvent(string eventText, string? arg) => throw new NotImplementedException();
    public static SubForm MakeNews(int newsId, string? arg) => throw new NotImplementedException();
}
