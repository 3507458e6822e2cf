using System.Reflection.Metadata;
using Housecat.Dev.Live;

[assembly: MetadataUpdateHandler(typeof(CodeChanges))]

namespace Housecat.Dev.Live;

/// <summary>Hears from <c>dotnet watch</c>, on a thread of its own, that running code has been replaced.</summary>
internal static class CodeChanges
{
    private static volatile bool _haveArrived;

    public static bool HaveArrived => _haveArrived;

    /// <summary>Call before building anything anew: what arrives meanwhile asks for another time.</summary>
    public static void Take() => _haveArrived = false;

    /// <summary>The runtime finds it by its name.</summary>
    internal static void UpdateApplication(Type[]? types) => _haveArrived = true;
}
