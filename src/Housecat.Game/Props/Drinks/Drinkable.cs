using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Liquids;

namespace Housecat.Game.Props.Drinks;

/// <summary>A drink that empties while the cat's mouth touches it.</summary>
public sealed class Drinkable : Behaviour
{
    public bool CanBeDrunk;

    /// <summary>Shows the level through the liquid's surface.</summary>
    internal bool _useLiquid;
    internal Liquid? _liquidVisualizer;

    /// <summary>The liquid's fill amount when all is drunk (X) and when nothing is (Y).</summary>
    internal Vector2 _liquidMinMaxValues;

    /// <summary>Progress a second.</summary>
    internal float _drinkSpeed;
    internal float _drunkCompletedThreshold = 0.8f;

    private bool _isBeingDrunk;

    public event Action<Drinkable>? OnDrinkableDrunk;

    public float Progress { get; private set; }
    public bool IsDrunk { get; private set; }

    public void StartDrinking() => _isBeingDrunk = true;

    public void StopDrinking() => _isBeingDrunk = false;

    protected override void OnStart() => ShowLevel();

    protected override void OnFrame()
    {
        if (!CanBeDrunk || !_isBeingDrunk)
            return;
        Progress = MathF.Min(Progress + Time.DeltaTime * _drinkSpeed, 1f);
        if (Progress >= 1f)
            _isBeingDrunk = CanBeDrunk = false;
        ShowLevel();
        if (Progress >= _drunkCompletedThreshold && !IsDrunk)
            Complete();
    }

    private void ShowLevel()
    {
        if (_useLiquid)
            _liquidVisualizer?.SetFillAmount(
                Progress >= 1f ? 1f : Scalar.Lerp(_liquidMinMaxValues.Y, _liquidMinMaxValues.X, Progress)
            );
    }

    private void Complete()
    {
        _isBeingDrunk = CanBeDrunk = false;
        IsDrunk = true;
        OnDrinkableDrunk?.Invoke(this);
        _liquidVisualizer?.SceneObject.SetActive(false);
    }
}
