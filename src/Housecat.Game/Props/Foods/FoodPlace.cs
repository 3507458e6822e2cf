using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Attachers;

namespace Housecat.Game.Props.Foods;

/// <summary>The middle of a board that is meant for food with that tag.</summary>
public sealed class FoodPlace<TTag> : PartPlace<TTag>
    where TTag : Component
{
    /// <summary>Seconds.</summary>
    private const float WayTime = 0.2f;

    /// <summary>Metres that it falls the rest of the way, onto whatever lies there already.</summary>
    private const float Height = 0.1f;

    protected override TTag? Part => Held<TTag>();

    protected override void Take(TTag part) =>
        part.Transform.TweenPosition(Transform.Position + Vector3.Up * Height, WayTime);
}
