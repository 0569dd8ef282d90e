using System.Globalization;
using System.Runtime.CompilerServices;

namespace Brenquist.ContentBuilder;

static class Culture
{
    /// <summary>Whoever calls this program or a part of it, numbers are read and written alike: some regions have a minus sign of their own.</summary>
    [ModuleInitializer]
    internal static void Set() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
}
