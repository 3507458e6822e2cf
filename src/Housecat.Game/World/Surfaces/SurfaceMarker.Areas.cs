using Housecat.Game.World.Areas;

namespace Housecat.Game.World.Surfaces;

public sealed partial class SurfaceMarker
{
    /// <summary>At every report, even of the same area.</summary>
    public event Action<FunctionAreaType, FunctionalArea>? OnFunctionAreaChange;

    public FunctionAreaType CurrentFunctionAreaType { get; private set; }

    /// <summary>The area that last reported, even if it reported that the object has left.</summary>
    public FunctionalArea? CurrentFunctionArea { get; private set; }

    public void SetCurrentFunctionArea(FunctionAreaType type, FunctionalArea area)
    {
        (CurrentFunctionAreaType, CurrentFunctionArea) = (type, area);
        OnFunctionAreaChange?.Invoke(type, area);
    }
}
