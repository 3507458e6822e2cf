using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Cat.PlayerInput;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Interaction.Aiming;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Foods;

/// <summary>
/// Stops a cat at the food that it looks at and walks up to, with its nose in it. It goes on when all is eaten, when the player
/// turns away or lets go of the key, and doesn't stop at all for what it only runs past, or with somebody after it. Whatever it
/// bites, the player sees it eat.
/// </summary>
public sealed class Appetite : Behaviour
{
    // Metres from the eyes: from where the player can aim at food, and from where the nose goes down to it.
    private const float Sight = 2.5f;
    private const float Near = 1.3f;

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

    /// <summary>Metres below a table's top, in the thick of its board.</summary>
    private const float EdgeDepth = 0.01f;

    // Metres: what a cat steps up by itself, and how far its nose reaches over the edge of anything higher.
    private const float Step = 0.16f;
    private const float Stretch = 0.25f;

    /// <summary>Metres before the eyes.</summary>
    private const float Chin = 0.1f;

    /// <summary>The share of the way to the food that the nose goes down in a second.</summary>
    private const float NoseRate = 8f;

    /// <summary>Metres that the cat keeps from what it would else push along, and the least height of that.</summary>
    private const float Gap = 0.13f;
    private const float Flat = 0.03f;

    /// <summary>Metres before that in which it slows down, and the share of its speed with which it then stretches for the food.</summary>
    private const float Braking = 0.2f;
    private const float Creep = 0.08f;

    /// <summary>Metres a second up or down at which a cat still stumbles over an edge, and doesn't jump or fall.</summary>
    private const float Stumble = 1.5f;

    // Seconds: for the taste of the last bite, and until the cat gives up what it can't get.
    private const float Savour = 1f;
    private const float Patience = 2f;

    /// <summary>Seconds until a cat that has eaten up runs on at its full pace. The player may still hold the key.</summary>
    private const float Contentment = 1f;

    /// <summary>The share of the way back to where it looked before, by which the head rises in a second.</summary>
    private const float RisingRate = 5f;

    /// <summary>Degrees.</summary>
    private const float Risen = 0.5f;

    private static readonly LayerMask Solid = GameLayers.SceneryAndProps;
    private static readonly LayerMask Foods = LayerMask.Of(GameLayers.Dynamic);

    private readonly List<RaycastHit> _ahead = [];
    private readonly List<Collider> _around = [];
    private ObjectDetector _detector;
    private ObjectInteractor _objectInteractor;
    private PlayerMovement _cat;
    private PCInputListener _input;
    private ActorsContainer? _actors;
    private Mouth? _mouth;
    private InteractableObject? _target;
    private Edible[] _onTarget = [];
    private Edible[] _meal = [];
    private Edible? _next;
    private bool _isOver;
    private float _atMealFor;
    private float _savoursUntil;
    private float _atFullPaceAt;
    private bool _isNodding;

    /// <summary>Degrees by which the player had bent the head before the food drew it down.</summary>
    private float? _tiltBefore;

    /// <summary>Where the last bite lay.</summary>
    private Vector3 _morsel;

    /// <summary>Where the food is that the player looks at, if it can be eaten from here.</summary>
    public Transform? Food { get; private set; }

    /// <summary>It lies on furniture, too far in for a cat that walks up to the edge.</summary>
    public bool NeedsLeap => _cat.LeapGoal is not null;

    /// <summary>Never in flight: a cat that leaps at food would drop short of it.</summary>
    private bool IsSavouring =>
        Time.Now < _savoursUntil
        && _actors?.CatPursuit is null
        && _input.MoveInput is { X: 0f, Y: >= 0f }
        && _cat.CurrentMoveState is (MoveState.Walk or MoveState.WalkOrClimb);

    private bool IsWalkingOn =>
        _input.MoveInput is { Y: > 0.5f, X: var aside }
        && MathF.Abs(aside) < 0.5f
        && (
            _cat.CurrentMoveState is MoveState.Walk or MoveState.WalkOrClimb
            || (
                _cat is { CurrentMoveState: MoveState.Free, HasLeapt: false }
                && MathF.Abs(_cat.Rigidbody.Velocity.Y) < Stumble
            )
        );

    public void Construct(
        ObjectDetector detector,
        ObjectInteractor objectInteractor,
        PlayerMovement cat,
        PCInputListener input
    ) => (_detector, _objectInteractor, _cat, _input) = (detector, objectInteractor, cat, input);

    protected override void OnStart()
    {
        _actors = Scene.Find<ActorsContainer>();
        _mouth = Scene.Find<Mouth>();
        _mouth?.OnBite += Taste;
    }

    protected override void OnFrame()
    {
        _isNodding = false;
        FollowTheNose();
        if (!_isNodding)
            LookUpAgain();
    }

    private void FollowTheNose()
    {
        var ahead = FoodAhead();
        Food = FoodOnTarget() ?? (IsNear(ahead) ? ahead!.Transform : null);
        _cat.LeapGoal = Food is { Position: var food } ? PlaceBeyondEdge(food) : null;

        _cat.Pace =
            _actors?.CatPursuit is null && _cat.CurrentMoveState == MoveState.Walk
                ? Scalar.Clamp01(1f - (_atFullPaceAt - Time.Now) / Contentment)
                : 1f;
        if (_meal.Length == 0 && IsSavouring)
        {
            Pause();
            Nod(_morsel);
            return;
        }

        if (!IsWalkingOn || _actors?.CatPursuit is not null)
        {
            (_meal, _next, _isOver, _atMealFor) = ([], null, _input.MoveInput.Y > 0f && _isOver, 0f);
            return;
        }

        if (_meal.Length == 0 && !_isOver)
            _meal =
                Food is not null && _onTarget.Length > 0 && IsMeant(Food.Position) ? _onTarget
                : ahead is null ? []
                : ahead.GetInParent<Nibbling>()?._pieces ?? [ahead];
        if (_meal.Length > 0)
            Approach();
    }

    protected override void OnDestroy() => _mouth?.OnBite -= Taste;

    private static bool IsThere(Edible food) => food is { IsDestroyed: false, IsEaten: false, IsCanBeEaten: true };

    private static float Flatly(Vector3 way) => way.XZ.Length();

    /// <summary>Food below the dot is what a cat runs for that looks down a little, or has nowhere else to go there.</summary>
    private bool IsMeant(Vector3 food)
    {
        if (!_detector.IsBelowAim)
            return IsBeforeEyes(food);

        var (cat, ahead) = (_cat.Transform.Position, _cat.Transform.Forward);
        return IsOnTheWay(food)
            && (
                _cat.View.HeadTilt > LeastNod
                || Physics.Raycast(
                    cat + Vector3.Up * Knees,
                    ahead,
                    out _,
                    Flatly(food - cat) + DeadEnd,
                    GameLayers.Scenery,
                    QueryTriggers.Ignore
                )
            );
    }

    private bool IsBeforeEyes(Vector3 food) => Vector3.Angle(food - _cat.camera.Position, _cat.camera.Forward) < Course;

    /// <summary>Such as a sausage on a string: the cat eats it for as long as the player looks up at it, and else walks on below.</summary>
    private bool IsOverhead(Vector3 food) => food.Y > _cat.camera.Position.Y;

    private bool IsOnTheWay(Vector3 food) =>
        Vector3.ProjectOnPlane(food - _cat.Transform.Position, _cat.Transform.Forward).XZ.Length() < Path;

    /// <summary>Right before the food, if a cat has to get up there first.</summary>
    private Vector3? PlaceBeyondEdge(Vector3 food)
    {
        var cat = _cat.Transform.Position;
        if (!Hits(food, Vector3.Down, food.Y - cat.Y - Step, out var top))
            return null;

        var way = (food - cat).WithY(0f);
        var belowTop = cat.WithY(top.Point.Y - EdgeDepth);
        return Hits(belowTop, way.Normalized, way.Length() - Stretch, out _) ? top.Point - way.Normalized * Gap : null;

        bool Hits(Vector3 from, Vector3 way, float length, out RaycastHit hit) =>
            Physics.Raycast(from, way, out hit, length, GameLayers.Scenery, QueryTriggers.Ignore);
    }

    private void Approach()
    {
        if (_next is null || !IsThere(_next))
            _next = Array.Find(_meal, IsThere);
        if (_next is null)
        {
            if (Time.Now < _savoursUntil)
                Pause();
            else
                _meal = [];
            return;
        }

        var way = _next.Transform.Position - _cat.Transform.Position;
        var isOnCourse =
            (Flatly(way) < Underfoot || Vector3.Angle(way.WithY(0f), _cat.Transform.Forward) < Course)
            && (!IsOverhead(_next.Transform.Position) || IsBeforeEyes(_next.Transform.Position));
        if (!isOnCourse || _atMealFor > Patience)
        {
            (_meal, _next, _isOver) = ([], null, _atMealFor > 0f);
            return;
        }

        if (Flatly(way) > Near)
            return;

        Nod(_next.Transform.Position);
        var left = DistanceTo(_next);
        _cat.Pace = Scalar.Clamp(left / Braking, Creep, 1f);
        if (Time.Now < _savoursUntil)
            Pause();
        if (left <= 0f)
            _atMealFor += Time.DeltaTime;
    }

    /// <summary>Metres until the cat would push the food, or the bowl that it is in, or would stand on it.</summary>
    private float DistanceTo(Edible food)
    {
        var cat = _cat.Transform.Position;
        var left = Flatly(food.Transform.Position - cat);
        var bowl = food.GetInParent<Nibbling>()?.GetInChildren<SurfaceMarker>();
        foreach (var marker in new ReadOnlySpan<SurfaceMarker?>([food.SurfaceMarker, bowl]))
            if (marker is { IsDestroyed: false, SurfaceColliders: [{ IsDestroyed: false, Bounds: var bounds }, ..] })
                if (bounds.Max.Y > cat.Y + Flat)
                    left = MathF.Min(left, Flatly(Vector3.Clamp(cat, bounds.Min, bounds.Max) - cat) - Gap);
        return left;
    }

    private void Taste(Edible food)
    {
        // What it only brushes by, such as a sausage on a string, neither stops the cat nor turns its head.
        var morsel = food.Transform.Position;
        if (!IsWalkingOn || (!IsOverhead(morsel) && (_meal.Length > 0 || IsBeforeEyes(morsel))))
            (_savoursUntil, _atMealFor, _morsel) = (Time.Now + Savour, 0f, morsel);
    }

    /// <summary>It sets off slowly from here, but a cat that never stood still isn't held up.</summary>
    private void Pause() => (_cat.Pace, _atFullPaceAt) = (0f, Time.Now + Contentment);

    private void Nod(Vector3 food)
    {
        if (_input.LookInput != Vector2.Zero || IsOverhead(food))
            return;

        _isNodding = true;
        _tiltBefore ??= _cat.View.HeadTilt;
        var way = food - _cat.camera.Position;
        var ahead = _cat.Transform.Forward;
        // Food that is already below the chin would spin the cat round.
        if (Vector3.Dot(way, ahead) < Chin)
            way = (ahead * Chin).WithY(way.Y);
        _cat.View.LookAlong(way, NoseRate * Time.DeltaTime);
    }

    /// <summary>Unless the player looks elsewhere himself.</summary>
    private void LookUpAgain()
    {
        if (_tiltBefore is not { } tilt)
            return;

        _cat.View.HeadTilt = Scalar.Lerp(_cat.View.HeadTilt, tilt, RisingRate * Time.DeltaTime);
        if (_input.LookInput != Vector2.Zero || MathF.Abs(_cat.View.HeadTilt - tilt) < Risen)
            _tiltBefore = null;
    }

    private bool IsNear(Edible? food) =>
        food is not null && Vector3.Distance(food.Transform.Position, _cat.Transform.Position) < Near;

    /// <summary>What the prompt is about: the food itself, or the bowl that was made with it.</summary>
    private Transform? FoodOnTarget()
    {
        var target = _objectInteractor.RealInteractable();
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
        if (Graphics.MainCamera?.Gaze is not { } gaze)
            return null;

        Physics.RaycastAll(gaze.Origin, gaze.Direction, _ahead, Sight, Foods);
        foreach (var hit in _ahead)
            if (hit.Collider.Get<Edible>() is { } food && IsThere(food) && IsInView(food, gaze.Origin))
                return food;
        return _target is null && _cat.View.HeadTilt > LeastNod ? FoodAtFeet(gaze.Origin) : null;
    }

    /// <summary>What a paw can take, the target tells. This finds the rest, for a player who looks a little past it.</summary>
    private Edible? FoodAtFeet(Vector3 eye)
    {
        var (cat, ahead) = (_cat.Transform.Position, _cat.Transform.Forward);
        Physics.OverlapSphere(cat + ahead * (Near / 2f), Near / 2f, _around, Foods);
        var (best, least) = ((Edible?)null, float.PositiveInfinity);
        foreach (var collider in _around)
            if (
                collider.Get<Edible>() is { } food
                && IsThere(food)
                && food.Transform.Position - cat is var way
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
        || Vector3.Distance(hit.Point, food.Transform.Position) < 0.01f;
}
