namespace main;

static class Program
{
    static int Main() => 0;
}
