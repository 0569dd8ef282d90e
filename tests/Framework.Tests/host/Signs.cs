namespace R.Framework;

/// <summary>A set of the test project's own, which the host loads with it.</summary>
public static class Signs
{
    public static ResourceManager? resource { get; set; }
}
