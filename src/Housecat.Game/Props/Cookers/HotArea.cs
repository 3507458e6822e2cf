/*
 * Keeps a list of the food in the area and brings it to done, and then to burned. Food comes in
 * through EnableArea or OnObjectEntered, and the first of it starts the cooking. CalculateCookStep
 * then works from the mean progress each frame, feeds the bar and raises OnChangeHotProgress,
 * until the food is gone, the area is switched off or BurnOut ends it. Burned food stays in both
 * lists until it leaves, or until DieDown, a new start or a stop clears it. Construct has to
 * supply the audio before cooking starts.
 */
using Housecat.Engine.Audio;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Snow;
using Housecat.Game.Sound;
using Housecat.Game.World.Areas;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Cookers;

/// <summary>
/// Cooks the food inside it a little each frame, so that all of it is done together, and then burns it.
/// </summary>
public sealed partial class HotArea : FunctionalArea
{
    /// <summary>Cook progress for each frame.</summary>
    private const float Step = 0.001f;

    /// <summary>Seconds that the sizzle and the bar outlast a burn-out.</summary>
    private const float BurnOutTime = 0.8f;

    internal float _cookDoneValue = 1f;
    internal float _cookBurnValue = 1.5f;

    private readonly List<Food> _foodInArea = [];

    /// <summary>Still listed after a burn-out, but no longer cooked.</summary>
    private readonly List<Food> _burnedOut = [];
    private readonly LoopingSound _sizzle = new();
    private AudioEventSystem _audioEventSystem;

    public event Action<Food>? OnFoodLeaveArea;

    /// <summary>Every frame of cooking, with the mean progress that the frame leads to.</summary>
    public event Action<float>? OnChangeHotProgress;

    public bool IsCooking { get; private set; }
    public List<Food> FoodInArea => _foodInArea;

    protected override FunctionAreaType AreaType => FunctionAreaType.HotArea;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public override void EnableArea()
    {
        base.EnableArea();
        foreach (var marker in ObjectsInArea)
        {
            marker.Get<SnowBall>()?.ForceKill();
            // Except leaves out food that is already listed, which would otherwise count twice in
            // the mean.
            _foodInArea.AddRange(marker.GetAllInChildren<Food>().Except(_foodInArea));
        }
        EnableCookingFX();
        if (_foodInArea.Count > 0)
            StartCooking();
    }

    public override void DisableArea()
    {
        base.DisableArea();
        // Comes before StopCooking, which empties the list that this walks.
        DisableCookingFX();
        StopCooking();
    }

    public void StartCooking()
    {
        // Burned food left in the list would raise the mean for the food that has just come in.
        ForgetBurnedOut();
        IsCooking = true;
        ShowCookBar();
        EnableCookSound();
    }

    public void StopCooking()
    {
        IsCooking = false;
        _foodInArea.Clear();
        // Also makes a DieDown that is still to come do nothing.
        _burnedOut.Clear();
        HideCookBar(withDelay: false);
        DisableCookSound();
    }

    public void EnableCookingFX()
    {
        foreach (var food in _foodInArea.Where(food => food.CookState != CookState.Burned))
            StartSmoking(food);
    }

    public void DisableCookingFX() => _foodInArea.ForEach(StopSmoking);

    public void EnableCookSound() => _sizzle.Play(_audioEventSystem.CookLoop, Transform);

    public void DisableCookSound() => _sizzle.FadeOut();

    protected override void OnObjectEntered(SurfaceMarker marker)
    {
        marker.Get<SnowBall>()?.ForceKill();
        Mark(marker);
        if (marker.Get<Food>() is not { CookState: not CookState.Burned } food || _foodInArea.Contains(food))
            return;

        // A hidden slice learns that it is burned only when it is cut.
        if (food.SceneObject.Parent?.Get<Food>() is { CookState: CookState.Burned })
            return;
        // Newcomers change the mean: raw food beside one at 0.8 brings it down to 0.4, and the bar
        // goes back with it.
        _foodInArea.Add(food);
        StartSmoking(food);
        if (!IsCooking)
            StartCooking();
    }

    protected override void OnObjectLeft(SurfaceMarker marker)
    {
        Unmark(marker);
        if (marker.Get<Food>() is not { } food)
            return;
        StopSmoking(food);
        _burnedOut.Remove(food);
        if (_foodInArea.Remove(food) && _foodInArea.Count == 0)
            StopCooking();
        // Raised after the removal, because FryerLogic reads the count to see whether this was the
        // last.
        OnFoodLeaveArea?.Invoke(food);
    }

    protected override void OnWake()
    {
        base.OnWake();
        PutBarAway();
    }

    protected override void OnFrame()
    {
        // The step is per frame, and frames go on behind the pause menu.
        if (IsCooking && Time.TimeScale > 0f)
            CalculateCookStep();
    }

    private static void StartSmoking(Food food)
    {
        // Hidden food, such as a slice still inside its whole, starts to smoke when it becomes
        // active.
        if (food.SceneObject.IsActiveInHierarchy)
            food.StartCookingFX();
        else
            food.SubscribeToStartFXOnActive();
    }

    private static void StopSmoking(Food food)
    {
        // Undoes both ways of starting, whichever was used.
        food.StopCookingFX();
        food.UnsubscribeToStartFXOnActive();
    }

    /// <summary>Eaten, or cut: a slice that is still hidden in its whole is hidden too, but there.</summary>
    private static bool IsGone(Food food) =>
        food.IsDestroyed || (!food.SceneObject.IsActiveInHierarchy && food.SceneObject.Parent?.Get<Food>() is null);

    private void CalculateCookStep()
    {
        _foodInArea.RemoveAll(IsGone);
        if (_foodInArea.Count == 0)
        {
            StopCooking();
            return;
        }

        var mean = 0f;
        foreach (var food in _foodInArea)
            mean += food.CookDonennes;
        mean /= _foodInArea.Count;
        var next = mean + Step;
        // The food still gets this frame's step below, and the bar is still brought up to its full
        // share.
        if (next >= _cookBurnValue)
            BurnOut();

        // What each food lacks is spread over the same number of frames. With food at 0 and 0.5
        // the mean is 0.25, which leaves 750 frames, so the steps are 0.00133 and 0.00067 and
        // their mean is Step. Once past done, this number is not used and each food gets Step.
        var framesUntilDone = (_cookDoneValue - mean) / Step;
        // Goes by index, as a foreach would throw if the list changed during a step.
        for (var i = 0; i < _foodInArea.Count; i++)
        {
            var food = _foodInArea[i];
            var step = next <= _cookDoneValue ? (1f - food.CookDonennes) / framesUntilDone : Step;
            food.AddStepToCookDonennes(_cookDoneValue, _cookBurnValue, step);
        }
        // By default, done is at 1 / 1.5, two thirds of the bar, and the rest is the way to
        // burned.
        UpdateBar(next / _cookBurnValue);
        // Comes last, since a listener may switch the area off, as FryerLogic does, and that
        // empties the list.
        OnChangeHotProgress?.Invoke(next);
    }

    private void BurnOut()
    {
        _audioEventSystem.PlayOnObject(_audioEventSystem.BurnOut, SceneObject);
        DisableCookingFX();
        IsCooking = false;
        _burnedOut.AddRange(_foodInArea);
        After(BurnOutTime, DieDown);
    }

    private void DieDown()
    {
        // Empty if the food was taken away, the area was stopped or new food began another round
        // in the meantime. The bar and the sizzle are then not this burn-out's to end.
        if (_burnedOut.Count == 0)
            return;
        ForgetBurnedOut();
        HideCookBar(withDelay: true);
        DisableCookSound();
    }

    private void ForgetBurnedOut()
    {
        _foodInArea.RemoveAll(_burnedOut.Contains);
        _burnedOut.Clear();
    }
}
