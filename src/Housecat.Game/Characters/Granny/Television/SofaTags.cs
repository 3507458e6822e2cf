/*
 * Tag components by which scene objects can be looked up; the screen's tag finds the TV in the
 * scene on first use unless one was assigned.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Televisions;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Granny.Television;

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
