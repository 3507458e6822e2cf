using Housecat.Engine.Scenes;
using Housecat.Game.Machines.Televisions;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Characters.Granny.Television;

/// <summary>Where she stops to sit down.</summary>
public sealed class TVNearSofaPointTag : Component, ITag;

public sealed class TVOnSofaSitPointTag : Component, ITag;

/// <summary>Where she looks while she watches.</summary>
public sealed class TVScreenTag : Component
{
    public TV TV
    {
        get => field ??= Scene.Require<TV>();
        set;
    }
}
