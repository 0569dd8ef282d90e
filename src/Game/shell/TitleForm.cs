namespace form;

public partial class TitleForm
{
    public static bool title_now;
}
