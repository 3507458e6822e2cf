using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Props.Breaking;

/// <summary>What was in a vessel runs out over whatever is below, where it breaks.</summary>
public sealed class SpilledDrink : Behaviour
{
    /// <summary>Metres from the break down to what it can run out on.</summary>
    private const float Reach = 1.2f;

    /// <summary>Metres above that, or the two would flicker.</summary>
    private const float Thickness = 0.002f;

    /// <summary>Metres up or down that it still runs over.</summary>
    private const float Step = 0.02f;

    /// <summary>Seconds.</summary>
    private const float SpreadTime = 0.7f;

    /// <summary>The least upward part of the normal of what liquid stays on.</summary>
    private const float Level = 0.9f;

    /// <summary>Shares of the puddle's size: the largest that finds room is taken, for none hangs over an edge.</summary>
    private static readonly float[] Sizes = [1f, 0.7f, 0.45f, 0.25f];

    internal Breakable _vessel;

    /// <summary>Metres from the puddle's middle to its rim.</summary>
    internal float _radius;

    internal SceneObject _puddle;

    protected override void OnWake() => _vessel.OnBreak += Spill;

    protected override void OnEnable()
    {
        _puddle.SetActive(false);
        _puddle.Transform.SetParent(Transform);
    }

    protected override void OnDestroy() => _vessel.OnBreak -= Spill;

    private void Spill(Breakable vessel, Rigidbody[] parts)
    {
        if (!IsHeldBelow(Transform.Position + Vector3.Up * Step, Reach, out var below) || below.Normal.Y < Level)
            return;

        var (puddle, at) = (_puddle.Transform, below.Point + Vector3.Up * Thickness);
        var size = Array.Find(Sizes, size => HasRoom(at, size * _radius));
        if (size == 0f)
            return;

        puddle.SetParent(null);
        puddle.SetPose(at, Quaternion.Euler(0f, Random.Range(0f, 360f), 0f));
        puddle.LocalScale = new Vector3(size * 0.2f);
        _puddle.SetActive(true);
        puddle.TweenScale(size, SpreadTime);
    }

    private bool HasRoom(Vector3 middle, float radius)
    {
        for (var side = 0; side < 4; side++)
        {
            var rim = middle + Quaternion.Euler(0f, 90f * side, 0f) * Vector3.Forward * radius;
            if (!IsHeldBelow(rim + Vector3.Up * Step, 2f * Step, out _))
                return false;
        }
        return true;
    }

    private bool IsHeldBelow(Vector3 from, float reach, out RaycastHit below) =>
        Physics.Raycast(from, Vector3.Down, out below, reach, GameLayers.Scenery, QueryTriggers.Ignore);
}
