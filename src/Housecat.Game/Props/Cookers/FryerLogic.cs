/*
 * Runs one frying cycle at a time. A press of stoveButton leads to StartFry, which heats the area,
 * sends the basket down and sets two timers, one for the boiling effect and one to check that
 * something is cooking. The area's progress and leave events, or that check, lead to StopFry,
 * which hands the food to listeners, cools the area and raises the basket.
 */
using Housecat.Engine.Particles;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Foods;

namespace Housecat.Game.Props.Cookers;

/// <summary>Lowers a basket into hot oil, and lifts it when the food is done or there is none.</summary>
public sealed class FryerLogic : Behaviour
{
    /// <summary>Seconds after the basket is down.</summary>
    private const float BoilDelay = 0.2f;

    /// <summary>It covers the basket both up and down.</summary>
    internal HotArea hotArea;
    internal PhysicController stoveButton;
    internal Transform friesLift;
    internal Transform friesLiftUpPoint;
    internal Transform friesLiftDownPoint;
    internal ParticleSystem boilFx;

    // Seconds.
    internal float liftMoveDuration = 0.5f;
    internal float delayToDetectUnused = 0.7f;

    private float currentProgress;
    private Tween? moveTweener;
    private Routine? boilCor;
    private Routine? _idleCheck;

    public event Action<List<Food>>? OnStopFryingFood;

    public bool IsInProgress { get; private set; }

    /// <summary>
    /// A leave event during the descent is turned away here and does not come again, which is why
    /// StartFry checks later. Progress comes with each frame of cooking, so that stop is simply
    /// tried again.
    /// </summary>
    private bool CanStop => IsInProgress && moveTweener is not { IsDone: false };

    public void StartFry()
    {
        boilCor = After(liftMoveDuration + BoilDelay, () => boilFx.Play());
        currentProgress = 0f;
        hotArea.EnableArea();
        MoveBasket(friesLiftDownPoint);
        IsInProgress = true;
        // Waits for the longer of the two times, 0.7 by default, so that the basket is down before
        // the check.
        _idleCheck = After(
            MathF.Max(liftMoveDuration, delayToDetectUnused),
            () =>
            {
                // Food that was snatched or burned out on the way down would leave it frying for ever.
                if (currentProgress <= 0f || !hotArea.IsCooking)
                    StopFry();
            }
        );
    }

    public void StopFry()
    {
        // A copy, because FoodInArea is the area's own list and DisableArea empties it.
        List<Food> foods = [.. hotArea.FoodInArea];
        // A body that has gone to sleep might not follow the basket as it moves.
        foreach (var body in foods.SelectMany(food => food.SurfaceMarker.SurfaceRigidbodies))
            body.WakeUp();
        foreach (var food in foods)
            if (food.CookState != CookState.Raw)
                food.Get<FriedLook>()?.Show();
        OnStopFryingFood?.Invoke(foods);
        // Cleared before the area is switched off, so that a leave event raised from there could
        // not stop the frying a second time.
        IsInProgress = false;
        hotArea.DisableArea();
        MoveBasket(friesLiftUpPoint);
        _idleCheck?.Stop();
        boilCor?.Stop();
        boilFx.Stop();
    }

    protected override void OnEnable()
    {
        stoveButton.OnStateChanged += OnChangeButtonState;
        hotArea.OnChangeHotProgress += OnChangeHotAreaProgress;
        hotArea.OnFoodLeaveArea += OnFoodLeaveHotArea;
    }

    protected override void OnDisable()
    {
        stoveButton.OnStateChanged -= OnChangeButtonState;
        hotArea.OnChangeHotProgress -= OnChangeHotAreaProgress;
        hotArea.OnFoodLeaveArea -= OnFoodLeaveHotArea;
    }

    private void MoveBasket(Transform to)
    {
        // A press while the basket is still rising sends it back down from where it is.
        moveTweener?.Kill();
        moveTweener = friesLift.TweenPosition(to.Position, liftMoveDuration).Eased(Ease.InOutSine);
    }

    private void OnChangeButtonState(PhysicController button, int state, float linearSpeed, float angularSpeed)
    {
        if (state == 1 && !IsInProgress)
            StartFry();
    }

    private void OnChangeHotAreaProgress(float progress)
    {
        currentProgress = progress;
        // The progress is the mean over the food, and reaches 1 when the food is done.
        if (progress >= 1f && CanStop)
            StopFry();
    }

    private void OnFoodLeaveHotArea(Food food)
    {
        if (hotArea.FoodInArea.Count == 0 && CanStop)
            StopFry();
    }
}
