using System.Globalization;
using System.Runtime.CompilerServices;

namespace Brenquist.Content.Tests;

/// <summary>These tests begin as on a Persian computer, whose minus sign isn't that of the tables.</summary>
static class Region
{
    [ModuleInitializer]
    internal static void Set() => CultureInfo.DefaultThreadCurrentCulture = new("") { NumberFormat = { NegativeSign = "\u200e−" } };
}
