using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Game.Quests.ScenePoints.Devices;
using Housecat.Game.Quests.ScenePoints.Switching;

namespace Housecat.Content.Kit.Stories;

/// <summary>
/// The lasting changes that every story makes to tagged things. Give one to <see cref="Story.Point"/>.
/// </summary>
public static class Changes
{
    /// <summary>Keeps them hidden until it is set.</summary>
    public static ScenePointInverseUpdateActiveStateObjects Showing<TTag>() =>
        new() { _objectTags = [typeof(TTag)], _makePuff = Puff };

    public static ScenePointUpdateActiveStateObjects Hiding<TTag>() => new() { _objectTags = [typeof(TTag)] };

    public static ScenePointUpdateOpenable Opening<TTag>() => new() { _openableTag = typeof(TTag) };

    /// <summary>For a gate or a panel that its animator opens.</summary>
    public static ScenePointAnimatorTrigger Sliding<TTag>() => new() { Tags = [typeof(TTag)], TriggerName = "Open" };

    private static SceneObject Puff(float width)
    {
        var puff = Prop.Named("Puff");
        var smoke = puff.Burst(
            "Smoke",
            ParticleLook.Puff,
            Palette.Cream.WithAlpha(0.9f),
            count: 14,
            speed: width * 1.5f,
            size: width * 0.9f
        );
        (smoke.Shape, smoke.PlaysOnEnable) = (EmitterShape.Sphere(width * 0.4f), true);
        return puff.SceneObject;
    }
}
