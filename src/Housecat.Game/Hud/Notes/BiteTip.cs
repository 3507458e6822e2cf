using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Interaction.Aiming;
using Housecat.Game.Interaction.Prompts;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Hud.Notes;

/// <summary>Tells a beginner who looks at food that walking up to it eats it: the key of the prompt only lifts it.</summary>
public sealed class BiteTip : Behaviour
{
    internal const string MealsKey = "MealsEaten";

    /// <summary>Meals after which the player knows.</summary>
    private const int Lessons = 3;

    /// <summary>Seconds from one bite to the next that still belong to one meal.</summary>
    private const float MealTime = 5f;

    /// <summary>Metres from the eyes.</summary>
    private const float Sight = 1.3f;

    /// <summary>The share of the way to the food that the nose of a cat which walks up to it goes down in a second.</summary>
    private const float NoseRate = 8f;

    private static readonly LayerMask Solid = GameLayers.Scenery.With(GameLayers.Dynamic);

    internal PressButtonInfo _sign;
    internal PressButtonInfo _prompt;

    /// <summary>Canvas units to the right of the prompt, while both are there.</summary>
    internal float _besidePrompt;

    private readonly List<RaycastHit> _ahead = [];
    private ObjectInteractor _objectInteractor;
    private PlayerMovement _cat;
    private Mouth? _mouth;
    private InteractableObject? _target;
    private Edible[] _onTarget = [];
    private Transform? _food;
    private float _mealEnds;

    public void Construct(ObjectInteractor objectInteractor, PlayerMovement cat) =>
        (_objectInteractor, _cat) = (objectInteractor, cat);

    private bool IsLearnt => Runtime.Settings.GetInt(MealsKey, 0) >= Lessons;

    protected override void OnStart()
    {
        _mouth = Scene.Find<Mouth>();
        _mouth?.OnBite += CountMeal;
    }

    protected override void OnFrame()
    {
        _food = IsLearnt || ObjectGrabInteractor.IsInProcess ? null : FoodOnTarget() ?? FoodAhead();
        if (_food is null)
        {
            _sign.Hide();
            return;
        }

        _sign.Show();
        _sign._pill.AnchoredPosition = _sign._pill.AnchoredPosition with { X = _prompt.IsShowing ? _besidePrompt : 0f };

        // Whoever does as he is told gets his bite, though he doesn't look down any further on the way. A bowl needs no aim.
        if (_cat.CurrentMovement.Z > 0f && _onTarget.Length <= 1)
            _cat.LookTowards(_food.Position, NoseRate * Time.DeltaTime);
    }

    protected override void OnBeforeRender()
    {
        if (_food is { SceneObject.IsDestroyed: false })
            _sign.UpdatePosition(_food.Position);
    }

    protected override void OnDestroy() => _mouth?.OnBite -= CountMeal;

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
        foreach (var food in _onTarget)
            if (IsThere(food))
                return target!.InteractPoint;
        return null;
    }

    /// <summary>Food that no paw can take.</summary>
    private Transform? FoodAhead()
    {
        if (Graphics.MainCamera?.Gaze is not { } gaze)
            return null;

        Physics.RaycastAll(gaze.Origin, gaze.Direction, _ahead, Sight, LayerMask.Of(GameLayers.Dynamic));
        foreach (var hit in _ahead)
            if (hit.Collider.Get<Edible>() is { } food && IsThere(food) && IsInView(food, gaze.Origin))
                return food.Transform;
        return null;
    }

    private static bool IsThere(Edible food) => food is { IsDestroyed: false, IsEaten: false, IsCanBeEaten: true };

    private bool IsInView(Edible food, Vector3 eye) =>
        !Physics.Linecast(eye, food.Transform.Position, out var hit, Solid, QueryTriggers.Ignore)
        || hit.Collider.GetInParent<SurfaceMarker>() == food.SurfaceMarker
        || Vector3.Distance(hit.Point, food.Transform.Position) < 0.01f;

    private void CountMeal()
    {
        if (Time.Now >= _mealEnds)
            Runtime.Settings.SetInt(MealsKey, Runtime.Settings.GetInt(MealsKey, 0) + 1);
        _mealEnds = Time.Now + MealTime;
    }
}
