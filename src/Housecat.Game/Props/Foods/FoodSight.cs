using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Interaction.Aiming;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Foods;

/// <summary>Finds the food that a cat looks at, and tells whether the cat is after it or only passes by.</summary>
internal sealed class FoodSight(PlayerMovement cat, ObjectDetector detector, ObjectInteractor objectInteractor)
{
    // Metres from the eyes: from where the player can aim at food, and from where the nose goes down to it.
    private const float Farthest = 2.5f;
    public const float Near = 1.3f;

    /// <summary>Degrees to either side within which the cat is on its way to the food.</summary>
    private const float Course = 25f;

    /// <summary>Metres within which the food is before the nose, whichever way the cat faces.</summary>
    private const float Underfoot = 0.25f;

    // Metres to either side of its way, and degrees down from level, within which food below the dot draws the cat.
    private const float Path = 0.2f;
    private const float LeastNod = 3f;

    // Metres: from the food to the wall behind it, and the height at which that is felt for.
    private const float DeadEnd = 0.8f;
    private const float Knees = 0.2f;

    /// <summary>Metres from its middle within which something that is hit is the food itself.</summary>
    private const float Crumb = 0.01f;

    private static readonly LayerMask Solid = GameLayers.SceneryAndProps;
    private static readonly LayerMask Foods = LayerMask.Of(GameLayers.Dynamic);

    private readonly List<RaycastHit> _hits = [];
    private readonly List<Collider> _around = [];
    private InteractableObject? _target;
    private Edible[] _onTarget = [];
    private Edible? _ahead;

    /// <summary>Where the food is that the player looks at, if it can be eaten from here.</summary>
    public Transform? Food { get; private set; }

    private PhysicsWorld Physics => cat.Runtime.Physics;

    public static bool IsThere(Edible food) => food is { IsDestroyed: false, IsEaten: false, IsCanBeEaten: true };

    public void Look()
    {
        _ahead = FoodAhead();
        Food = FoodOnTarget() ?? (IsNear(_ahead) ? _ahead!.Transform : null);
    }

    /// <summary>What the cat is after, such as all the pieces in a bowl.</summary>
    public Edible[] ChooseMeal() =>
        Food is not null && _onTarget.Length > 0 && IsMeant(Food.Position) ? _onTarget
        : _ahead is null ? []
        : _ahead.GetInParent<Nibbling>()?._pieces ?? [_ahead];

    public bool IsBeforeEyes(Vector3 food) => Vector3.Angle(food - cat.camera.Position, cat.camera.Forward) < Course;

    /// <summary>
    /// Such as a sausage on a string: the cat eats it for as long as the player looks up at it, and else walks on
    /// below.
    /// </summary>
    public bool IsOverhead(Vector3 food) => food.Y > cat.camera.Position.Y;

    public bool IsWalkingTo(Vector3 food)
    {
        var way = (food - cat.Transform.Position).WithY(0f);
        return (way.Length() < Underfoot || Vector3.Angle(way, cat.Transform.Forward) < Course)
            && (!IsOverhead(food) || IsBeforeEyes(food));
    }

    /// <summary>
    /// Food below the dot is what a cat runs for that looks down a little, or has nowhere else to go there.
    /// </summary>
    private bool IsMeant(Vector3 food) =>
        detector.IsBelowAim
            ? IsOnTheWay(food) && (cat.View.HeadTilt > LeastNod || IsBeforeWall(food))
            : IsBeforeEyes(food);

    private bool IsBeforeWall(Vector3 food)
    {
        var feet = cat.Transform.Position;
        var length = Ground.Distance(food, feet) + DeadEnd;
        var knees = feet + Vector3.Up * Knees;
        return Physics.Raycast(knees, cat.Transform.Forward, out _, length, GameLayers.Scenery, QueryTriggers.Ignore);
    }

    private bool IsOnTheWay(Vector3 food) =>
        Vector3.ProjectOnPlane(food - cat.Transform.Position, cat.Transform.Forward).XZ.Length() < Path;

    /// <summary>The cat has only to walk on to run into it.</summary>
    public bool IsBeforeNose(Edible food) =>
        IsNear(food)
        && MathF.Abs(food.Transform.Position.Y - cat.Transform.Position.Y) < Knees
        && IsWalkingTo(food.Transform.Position);

    private bool IsNear(Edible? food) =>
        food is not null && Vector3.Distance(food.Transform.Position, cat.Transform.Position) < Near;

    /// <summary>What the prompt is about: the food itself, or the bowl that was made with it.</summary>
    private Transform? FoodOnTarget()
    {
        var target = objectInteractor.RealInteractable();
        if (target != _target)
            _onTarget =
                target is null ? []
                : target.GetInChildren<Edible>() is { } food ? [food]
                : target.GetInParent<Nibbling>()?._pieces ?? [];
        _target = target;
        return Array.Exists(_onTarget, IsThere) ? target!.InteractPoint : null;
    }

    /// <summary>Food in the centre of the view, also if no paw can take it.</summary>
    private Edible? FoodAhead()
    {
        if (cat.Runtime.Graphics.MainCamera?.Gaze is not { } gaze)
            return null;

        Physics.RaycastAll(gaze.Origin, gaze.Direction, _hits, Farthest, Foods);
        foreach (var hit in _hits)
            if (hit.Collider.Get<Edible>() is { } food && IsThere(food) && IsInView(food, gaze.Origin))
                return food;
        return _target is null && cat.View.HeadTilt > LeastNod ? FoodAtFeet(gaze.Origin) : null;
    }

    /// <summary>
    /// What a paw can take, the target tells. This finds the rest, for a player who looks a little past it.
    /// </summary>
    private Edible? FoodAtFeet(Vector3 eye)
    {
        var (feet, ahead) = (cat.Transform.Position, cat.Transform.Forward);
        Physics.OverlapSphere(feet + ahead * (Near / 2f), Near / 2f, _around, Foods);
        var (best, least) = ((Edible?)null, float.PositiveInfinity);
        foreach (var collider in _around)
            if (
                collider.Get<Edible>() is { } food
                && IsThere(food)
                && food.Transform.Position - feet is var way
                && MathF.Abs(way.Y) < Knees
                && Vector3.Dot(way, ahead) is > 0f and var distance
                && distance < least
                && IsOnTheWay(food.Transform.Position)
                && IsInView(food, eye)
            )
                (best, least) = (food, distance);
        return best;
    }

    /// <summary>The rim of its own bowl doesn't hide it.</summary>
    private bool IsInView(Edible food, Vector3 eye) =>
        !Physics.Linecast(eye, food.Transform.Position, out var hit, Solid, QueryTriggers.Ignore)
        || hit.Collider.GetInParent<SurfaceMarker>() == food.SurfaceMarker
        || (food.GetInParent<Nibbling>() is { } bowl && hit.Collider.GetInParent<Nibbling>() == bowl)
        || Vector3.Distance(hit.Point, food.Transform.Position) < Crumb;
}
