using System.Globalization;
using System.Runtime.CompilerServices;

namespace Fennoway.Tests;

static class OneCulture
{
    /// <summary>Tests compare texts: they read the same whoever runs them.</summary>
    [ModuleInitializer]
    internal static void Set() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.GetCultureInfo("en-US");
}
