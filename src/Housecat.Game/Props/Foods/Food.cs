/*
 * Keeps how far the food is cooked and frozen, and turns the two numbers into states. Callers add
 * steps; each step is clamped, judged against thresholds, passed to SetStates, which reports only
 * real changes, and then drawn by ShowProgress. Burning also starts a tween that carries the food
 * on to fully charred. IsCanBeDeactivated holds off deactivation until the food has settled in its
 * area, and OnBreak hands the progress on to the pieces.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Props.Breaking;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Animations;
using Housecat.Game.World.Areas;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Foods;

/// <summary>Something that cooks, burns and freezes. The areas it lies in decide how fast.</summary>
public sealed partial class Food : Behaviour, IActivationHandler, IDeactivationBlocker
{
    private const float Charred = 2f;
    private const float FrozenAbove = 0.9f;

    // Seconds.
    private const float CharTime = 0.5f;
    private const float SettleTime = 5f;

    public FoodType FoodType;
    public FoodPart FoodPart;

    private Routine? unfreezeCor;
    private Tween? _charring;

    /// <summary>Scene time at which it was first found settled; negative after a change of area.</summary>
    private float _timeSinceDeactivation;

    /// <summary>Either state has changed. The area is the one that last reported the food.</summary>
    public event Action<FoodType, FunctionalArea?, FreezeState, CookState>? OnCookStateChanged;

    [Uncalled]
    public event Action<float>? OnCookDonennesChanged;

    [Uncalled]
    public event Action<float>? OnFreezeDonennesChanged;

    public event Action<FoodType>? OnFoodCut;

    public event Action? OnActive;

    /// <summary>From 0 to 2.</summary>
    public float CookDonennes { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float FreezeDonennes { get; private set; }

    public CookState CookState { get; private set; }

    public FreezeState FreezingState { get; private set; } = FreezeState.Unfreezing;

    public SurfaceMarker SurfaceMarker => field ??= Require<SurfaceMarker>();

    public DissolveTeleporter? DissolveTeleporter => Get<DissolveTeleporter>();

    /// <summary>
    /// Both thresholds count as cooked. An inactive food takes the step, but shows and reports nothing.
    /// </summary>
    public void AddStepToCookDonennes(float cookedValue, float burnedValue, float value)
    {
        var before = CookDonennes;
        CookDonennes = Math.Clamp(before + value, 0f, Charred);
        // A step that the clamp swallows, such as one at 2, ends here too. For an inactive food
        // CookState lags behind the number until a later step changes it while active.
        if (!SceneObject.IsActiveInHierarchy || CookDonennes == before)
            return;

        // With thresholds 0.75 and 1.25, a step of 0.5 from 0.75 reaches 1.25 and is still Cooked;
        // 0.25 more makes 1.5, which is Burned and chars on to 2.
        var state =
            CookDonennes < cookedValue ? CookState.Raw
            : CookDonennes > burnedValue ? CookState.Burned
            : CookState.Cooked;
        // True if there is no tween yet or the last is done, so further steps don't start a second
        // one beside it.
        if (state == CookState.Burned && _charring is not { IsDone: false })
            _charring = Tweens.Value(CookDonennes, Charred, CharTime, Char).For(this);
        SetStates(state, FreezingState);
        ShowProgress();
        OnCookDonennesChanged?.Invoke(CookDonennes);
    }

    /// <summary>A negative step thaws.</summary>
    public void AddStepToFreezeDonennes(float value)
    {
        var before = FreezeDonennes;
        FreezeDonennes = Scalar.Clamp01(before + value);
        if (!SceneObject.IsActiveInHierarchy || FreezeDonennes == before)
            return;

        // One threshold serves both ways: 0.95 is Freezing, and thawing to 0.85 makes it
        // Unfreezing.
        SetStates(CookState, FreezeDonennes > FrozenAbove ? FreezeState.Freezing : FreezeState.Unfreezing);
        ShowProgress();
        OnFreezeDonennesChanged?.Invoke(FreezeDonennes);
    }

    /// <summary>Thaws it within a second.</summary>
    public void UnfreezeProcess()
    {
        // Two thaws at once would each take their step in a frame and double the speed.
        StopUnfreezeProcess();
        unfreezeCor = StartRoutine(Thaw());
    }

    public void StopUnfreezeProcess() => unfreezeCor?.Stop();

    public bool IsCanBeDeactivated()
    {
        // In a freezing area it must be frozen and in a hot one burnt, since deactivating it
        // earlier would cut the change short. Elsewhere nothing is left to wait for.
        var isSettled = SurfaceMarker.CurrentFunctionAreaType switch
        {
            FunctionAreaType.FreezeArea => FreezingState == FreezeState.Freezing,
            FunctionAreaType.HotArea => CookState == CookState.Burned,
            _ => true,
        };
        if (!isSettled)
            return false;

        // The first settled call after a change of area only notes the time: at 30 seconds it
        // stores 30 and returns false, and calls after 35 return true. The field starts at 0, so
        // without any change the wait runs from the scene's load.
        if (_timeSinceDeactivation < 0f)
            _timeSinceDeactivation = Time.SinceSceneLoad;
        return Time.SinceSceneLoad - _timeSinceDeactivation > SettleTime;
    }

    /// <summary>
    /// Subscribed on waking and not on enabling, so a break is heard even while the food is
    /// disabled.
    /// </summary>
    protected override void OnWake() => Get<Breakable>()?.OnBreak += OnBreak;

    protected override void OnEnable()
    {
        SurfaceMarker.OnFunctionAreaChange += OnAreaChanged;
        OnActivateObject();
        // Comes last, when the area subscription and the smoke's updates are already running.
        OnActive?.Invoke();
    }

    protected override void OnDisable()
    {
        // The thaw isn't taken up again on enabling; UnfreezeProcess has to be called anew.
        StopUnfreezeProcess();
        SurfaceMarker.OnFunctionAreaChange -= OnAreaChanged;
        OnDeactivateObject();
    }

    /// <summary>
    /// Any negative value means not yet found settled here, which restarts the wait.
    /// </summary>
    private void OnAreaChanged(FunctionAreaType type, FunctionalArea area) => _timeSinceDeactivation = -1f;

    private void OnBreak(Breakable broken, Rigidbody[] parts)
    {
        // Parts without a Food are dropped. The values are set directly, not through SetStates, so
        // the pieces raise no event.
        foreach (var piece in parts.Select(part => part.Get<Food>()).OfType<Food>())
        {
            (piece.CookState, piece.CookDonennes, piece.FreezeDonennes) = (CookState, CookDonennes, FreezeDonennes);
            piece.ShowProgress();
        }

        // Reported once for the whole food, however many pieces it makes, and not for other kinds
        // of breaking.
        if (broken.PartingType == PartingType.Cut)
            OnFoodCut?.Invoke(FoodType);
    }

    private void SetStates(CookState cook, FreezeState freeze)
    {
        if ((cook, freeze) == (CookState, FreezingState))
            return;

        (CookState, FreezingState) = (cook, freeze);
        // Raised after both states are stored, because listeners such as EdibleCookMeat read
        // CookState from the food and not from the arguments.
        OnCookStateChanged?.Invoke(FoodType, SurfaceMarker.CurrentFunctionArea, freeze, cook);
    }

    /// <summary>
    /// Takes the tweened value itself, not a share of the way. The state is left alone, as the step
    /// that started the tween has made it Burned.
    /// </summary>
    private void Char(float progress)
    {
        CookDonennes = progress;
        ShowProgress();
    }

    private IEnumerator<Wait> Thaw()
    {
        // The clamp in the step lands on exactly 0, which ends the loop. Taking off the frame's
        // seconds thaws 0.5 in half a second.
        while (FreezeDonennes > 0f)
        {
            AddStepToFreezeDonennes(-Time.DeltaTime);
            yield return Wait.Frame;
        }
    }
}
