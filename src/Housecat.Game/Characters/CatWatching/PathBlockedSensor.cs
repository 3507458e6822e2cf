using Housecat.Engine.Maths;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.CatWatching;

/// <summary>The cat is under the actor's feet. With the can out she does not care.</summary>
public sealed class PathBlockedSensor : CatSensor
{
    private const float HeightSmoothing = 0.25f;
    private const float ReachBehind = 0.25f;

    /// <summary>Only a cat on the floor is in the way.</summary>
    internal bool checkCatY = true;
    internal float maxCatY = 0.1f;

    // Metres. The exit values are larger, so that a cat in the way has to leave it clearly.
    internal float catSizeRadius = 0.3f;
    internal float catSizeRadiusForExit = 0.4f;
    internal float blockingDirectionWayOffset = 0.4f;
    internal float blockingDirectionWayOffsetForExit = 0.6f;

    /// <summary>The least cosine between her facing and the way to the cat, taken from the local offset.</summary>
    internal float dotToCat = 0.3f;
    internal Vector3 dotToCatOffset;
    internal int pathBlockedState;

    private CanWeapon? _weapon;
    private float _averageY;

    public bool IsBlocked { get; private set; }

    public void Construct(CanWeapon? weapon) => _weapon = weapon;

    public override void GetData(StateMap world) => world.TryAdd(pathBlockedState, IsBlocked);

    protected override void OnStart() => _averageY = Cat.Transform.Position.Y;

    protected override void OnFrame()
    {
        _averageY = Scalar.Lerp(_averageY, Cat.Transform.Position.Y, HeightSmoothing);
        IsBlocked =
            _weapon is not { IsShowed: true }
            && (!checkCatY || MathF.Abs(_averageY) < maxCatY)
            && Ground.Alignment(Body.Forward, CatHead - Body.TransformPoint(dotToCatOffset)) > dotToCat
            && CrossesHerNextStep();
    }

    private bool CrossesHerNextStep()
    {
        var forward = Body.Forward.WithY(0f);
        var (radius, ahead) = IsBlocked
            ? (catSizeRadiusForExit, blockingDirectionWayOffsetForExit)
            : (catSizeRadius, blockingDirectionWayOffset);
        return Utilities.IsCircleLineIntersectiongXZ(
            Body.Position - forward * ReachBehind,
            Body.Position + forward * ahead,
            CatHead,
            radius
        );
    }
}
