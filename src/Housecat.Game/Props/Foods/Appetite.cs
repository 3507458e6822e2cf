using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Cat.PlayerInput;

namespace Housecat.Game.Props.Foods;

/// <summary>
/// Stops a cat at the food that it looks at and walks up to, with its nose in it. It goes on when all is eaten, when
/// the player turns away or lets go of the key, and doesn't stop at all for what it only runs past, or with somebody
/// after it. Whatever it bites, the player sees it eat.
/// </summary>
public sealed class Appetite : Behaviour
{
    /// <summary>
    /// Metres before the food in which the cat slows down, and the share of its speed with which it then stretches for
    /// it.
    /// </summary>
    private const float Braking = 0.2f;
    private const float Creep = 0.08f;

    /// <summary>
    /// Metres a second up or down at which a cat still stumbles over an edge, and doesn't jump or fall.
    /// </summary>
    private const float Stumble = 1.5f;

    // Seconds: for the taste of the last bite, and until the cat gives up what it can't get.
    private const float Savour = 1f;
    private const float Patience = 2f;

    /// <summary>
    /// Seconds until a cat that has eaten up runs on at its full pace. The player may still hold the key.
    /// </summary>
    private const float Contentment = 1f;

    private PlayerMovement _cat;
    private PCInputListener _input;
    private FoodSight _sight;
    private FoodReach _reach;
    private FoodNod _nod;
    private Mouth? _mouth;
    private Edible[] _meal = [];
    private Edible? _next;

    /// <summary>What it last jumped at. From up there the player may look past it, and the cat would push it off.</summary>
    private Edible[] _prey = [];
    private bool _isOver;
    private float _atMealFor;
    private float _savoursUntil;
    private float _atFullPaceAt;

    /// <summary>Where the last bite lay.</summary>
    private Vector3 _morsel;

    /// <inheritdoc cref="FoodSight.Food"/>
    public Transform? Food => _sight.Food;

    /// <summary>It lies on furniture, too far in for a cat that walks up to the edge.</summary>
    public bool NeedsLeap => _cat.LeapGoal is not null;

    /// <summary>Never in flight: a cat that leaps at food would drop short of it.</summary>
    private bool IsSavouring =>
        Time.Now < _savoursUntil
        && !_cat.IsHunted()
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
    )
    {
        (_cat, _input) = (cat, input);
        (_sight, _reach, _nod) = (new(cat, detector, objectInteractor), new(cat), new(cat, input));
    }

    protected override void OnStart()
    {
        _mouth = Scene.Find<Mouth>();
        _mouth?.OnBite += Taste;
    }

    protected override void OnFrame()
    {
        FollowTheNose();
        _nod.EndFrame();
    }

    protected override void OnDestroy() => _mouth?.OnBite -= Taste;

    private void FollowTheNose()
    {
        _sight.Look();
        _cat.LeapGoal = Food is not null ? _reach.PlaceBeyondEdge(Food.Position) : null;
        if (_cat.IsJumping && Food is not null)
            _prey = _sight.ChooseMeal();
        _cat.Pace =
            !_cat.IsHunted() && _cat.CurrentMoveState == MoveState.Walk
                ? Scalar.Clamp01(1f - (_atFullPaceAt - Time.Now) / Contentment)
                : 1f;

        if (_meal.Length == 0 && IsSavouring)
        {
            Pause();
            _nod.BendTo(_morsel);
            return;
        }

        if (!IsWalkingOn || _cat.IsHunted())
        {
            (_meal, _next, _isOver, _atMealFor) = ([], null, _input.MoveInput.Y > 0f && _isOver, 0f);
            return;
        }

        if (_meal.Length == 0 && !_isOver)
            _meal = _sight.ChooseMeal() is { Length: > 0 } meal ? meal : Prey();
        if (_meal.Length > 0)
            Approach();
    }

    private Edible[] Prey()
    {
        foreach (var food in _prey)
            if (FoodSight.IsThere(food) && _sight.IsBeforeNose(food))
                return _prey;
        return [];
    }

    private void Approach()
    {
        if (_next is null || !FoodSight.IsThere(_next))
            _next = Array.Find(_meal, FoodSight.IsThere);
        if (_next is null)
        {
            if (Time.Now < _savoursUntil)
                Pause();
            else
                _meal = [];
            return;
        }

        var food = _next.Transform.Position;
        if (!_sight.IsWalkingTo(food) || _atMealFor > Patience)
        {
            (_meal, _next, _isOver) = ([], null, _atMealFor > 0f);
            return;
        }

        if (Ground.Distance(food, _cat.Transform.Position) > FoodSight.Near)
            return;

        _nod.BendTo(food);
        var left = _reach.DistanceTo(_next);
        _cat.Pace = Scalar.Clamp(left / Braking, Creep, 1f);
        if (Time.Now < _savoursUntil)
            Pause();
        if (left <= 0f)
            _atMealFor += Time.DeltaTime;
    }

    private void Taste(Edible food)
    {
        // What it only brushes by, such as a sausage on a string, neither stops the cat nor turns its head.
        var morsel = food.Transform.Position;
        if (!IsWalkingOn || (!_sight.IsOverhead(morsel) && (_meal.Length > 0 || _sight.IsBeforeEyes(morsel))))
            (_savoursUntil, _atMealFor, _morsel) = (Time.Now + Savour, 0f, morsel);
    }

    /// <summary>It sets off slowly from here, but a cat that never stood still isn't held up.</summary>
    private void Pause() => (_cat.Pace, _atFullPaceAt) = (0f, Time.Now + Contentment);
}
