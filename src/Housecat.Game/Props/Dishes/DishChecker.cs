/*
 * Tracks which foods lie on a plate, in the order in which they first touched its trigger, and
 * reports each change through OnFoodCountChanged. Food is added by OnTriggerEnter alone, but it
 * can go in three ways: by leaving the trigger, by the sweep in OnLateFrame, or by Recount when
 * the Contents above it lands. The floating name is worked from outside by ShowName and EraseName,
 * which share one tween.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Dishes;

/// <summary>A trigger over a plate, which lists the food put on it in order and floats the dish's name above.</summary>
public sealed class DishChecker : Behaviour
{
    private const float LabelHeight = 0.12f;
    private const float PopTime = 0.5f;

    public DishCheckerType DishCheckerType;
    internal Transform _dishName;
    internal Label _dishNameText;

    /// <summary>
    /// The order matters, because Dish.IsMadeBy compares it step by step with the recipe. Listeners
    /// are handed this very list and not a copy, so changing it there changes the dish.
    /// </summary>
    private readonly List<Food> _foodInDish = [];
    private Contents? _contents;
    private Tween? _pop;

    public event Action<DishChecker, List<Food>>? OnFoodCountChanged;

    /// <summary>There was food on it, and none is left.</summary>
    public bool IsCleared { get; private set; }

    public void ShowName(string name)
    {
        // An erase still under way would otherwise go on shrinking the label and end by hiding the
        // new name.
        _pop?.Kill();
        _dishName.SceneObject.SetActive(true);
        _dishNameText.Text = name;
        _pop = _dishName.TweenScale(1f, PopTime).Eased(Ease.OutBack);
    }

    public void EraseName()
    {
        _pop?.Kill();
        _pop = _dishName
            .TweenScale(0f, PopTime)
            .Eased(Ease.InBack)
            .OnComplete(() =>
            {
                // Left until the label has shrunk, so the old name stays readable on the way out.
                _dishNameText.Text = "none";
                _dishName.SceneObject.SetActive(false);
            });
    }

    protected override void OnWake() => _contents = GetInParent<Contents>();

    protected override void OnEnable() => _contents?.OnLanded += Recount;

    protected override void OnDisable() => _contents?.OnLanded -= Recount;

    /// <summary>
    /// Lets the first ShowName grow the label from nothing.
    /// </summary>
    protected override void OnStart() => _dishName.LocalScale = Vector3.Zero;

    protected override void OnTriggerEnter(Collider other)
    {
        // A food with several colliders enters more than once but is listed once.
        if (FoodOf(other) is not { } food || _foodInDish.Contains(food))
            return;
        _foodInDish.Add(food);
        Report();
    }

    protected override void OnTriggerExit(Collider other)
    {
        // What is carried along is still in the dish, though it touches nothing.
        if (_contents is not { IsAway: true } && FoodOf(other) is { } food && _foodInDish.Remove(food))
            Report();
    }

    protected override void OnLateFrame()
    {
        // Placed in world space each frame, so the name stays straight above the plate even when
        // that is tilted.
        if (_dishName.SceneObject.IsActiveSelf)
            _dishName.Position = Transform.Position + Vector3.Up * LabelHeight;

        // Food that is cut up or eaten on the plate never leaves the trigger.
        if (
            _foodInDish.RemoveAll(static food =>
                !food.IsActiveAndEnabled || food.SurfaceMarker.SurfaceType == SurfaceType.None
            ) > 0
        )
            Report();
    }

    private void Recount()
    {
        // Exits are ignored while the plate is away, so food lost on the way is dropped here.
        // Contents cannot be null, as this is called only through its event.
        if (_foodInDish.RemoveAll(food => !_contents!.Holds(food.SurfaceMarker)) > 0)
            Report();
    }

    private void Report()
    {
        // Set before the event, so listeners read the new value. This runs only after the list has
        // changed, so a plate that never held food does not count as cleared.
        IsCleared = _foodInDish.Count == 0;
        OnFoodCountChanged?.Invoke(this, _foodInDish);
    }

    private static Food? FoodOf(Collider collider) => collider.IsTrigger ? null : collider.GetInParent<Food>();
}
