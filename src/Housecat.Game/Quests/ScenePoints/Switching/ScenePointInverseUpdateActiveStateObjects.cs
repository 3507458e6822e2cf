using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Quests.ScenePoints.Switching;

/// <summary>For things that appear in state 1.</summary>
public class ScenePointInverseUpdateActiveStateObjects() : SwitchingScenePoint(findsInactive: true)
{
    /// <summary>Seconds.</summary>
    private const float PuffTime = 2f;

    /// <summary>State 0 leaves them as they were authored.</summary>
    internal bool cantDisable;

    /// <summary>
    /// Makes what a loose thing of that width turns up out of, or the player would see it come from nowhere.
    /// </summary>
    internal Func<float, SceneObject>? _makePuff;

    protected override bool? IsOn(SceneObject target) =>
        StateIndex switch
        {
            0 when !cantDisable => false,
            1 => true,
            _ => null,
        };

    protected override void OnTurnedUp(SceneObject target)
    {
        if (_makePuff is null || target.Get<Rigidbody>() is null || target.Get<Renderer>() is not { } look)
            return;

        var puff = _makePuff(look.Bounds.Size.MaxComponent);
        target.Runtime.Scene.Spawn(puff, look.Bounds.Centre, Quaternion.Identity);
        After(PuffTime, puff.Destroy);
    }
}
