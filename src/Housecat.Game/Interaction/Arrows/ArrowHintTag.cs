using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Interaction.Arrows;

/// <summary>A hint tag with an arrow of its own.</summary>
public abstract class ArrowHintTag : Component, ITag, IActiveTag
{
    internal ArrowMarker closeArrow;

    public bool HintActive { get; set; }

    public void Activate() => closeArrow.EnableArrow();

    public void Deactivate() => closeArrow.DisableArrow();
}
