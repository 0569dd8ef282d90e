namespace Brenquist.ContentBuilder;

static class Program
{
    static int Main() => 0;
}
