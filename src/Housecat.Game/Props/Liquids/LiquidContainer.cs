using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Updates;
using Housecat.Game.Props.Liquids.Streams;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Liquids;

/// <summary>A vessel that streams fill, that pours when it is tilted, and that boils on a hot area.</summary>
public sealed partial class LiquidContainer : Behaviour, IActivationHandler, IDeactivationBlocker, IKeepsOwnBody
{
    /// <summary>Per cent. Arriving liquid never takes the fill higher.</summary>
    public const float MaxFill = 99.9f;

    /// <summary>Per cent at which it counts as full.</summary>
    public const float FullFill = 85f;

    private const float OverflowFill = 90f;
    private const float LeastFill = 0.01f;
    private const float FillPerIntensity = 0.1f;

    /// <summary>Seconds for which liquid counts as still arriving.</summary>
    private const float Afterglow = 0.1f;

    public static readonly ShaderProperty StencilRefProperty = "_StencilRef";

    /// <summary>Per cent.</summary>
    public float FillAmount;

    internal Renderer? _waterPlane;
    internal Renderer _waterVolume;

    /// <summary>Carries its own stream, and is moved to the lowest point of the rim.</summary>
    internal Transform _flowOobject;
    internal ParticleSystem _bubbles;
    internal ParticleSystem _overFlow;
    internal int _stencilRef;

    private UpdateHandle _updateHandle;
    private SurfaceMarker? _surfaceMarker;
    private LiquidFlow _liquidFlow;
    private float _arrivesUntil;
    private float _overflowsUntil;

    public event Action<LiquidContainer>? OnIsEmpty;

    [Uncalled]
    public event Action<LiquidContainer>? OnIsHaveLiquid;

    /// <summary>With the stream that filled it.</summary>
    public event Action<LiquidContainer, LiquidFlow>? OnIsFull;

    public bool IsEmpty { get; private set; }
    public bool IsFull { get; private set; }
    public bool IsHaveLiquid { get; private set; }

    /// <summary>It calculates no level.</summary>
    public bool IsSleeping { get; private set; }
    public bool IsLiquidAdded => Time.Now < _arrivesUntil;

    [Uncalled]
    public int StencilRef
    {
        get => _stencilRef;
        set => _stencilRef = value;
    }

    public void Construct(PersistentUpdateService persistentUpdateService) =>
        _updateHandle = persistentUpdateService.CreateUpdateHandle(this);

    /// <summary>A stream pours into it this frame.</summary>
    public void AddLiquid(float flowIntensity, LiquidFlow liquidFlow)
    {
        var wasFull = IsFull;
        IsFull = FillAmount >= FullFill;
        if (IsFull && !wasFull)
            OnIsFull?.Invoke(this, liquidFlow);

        RaiseFill(FillPerIntensity * flowIntensity);
        _bubbles.Play();
        if (FillAmount < OverflowFill)
            return;
        _overflowsUntil = _arrivesUntil;
        _overFlow.Play();
    }

    /// <summary>Adds per cent that come from no stream, as when fruit is blended.</summary>
    public void RaiseFill(float amount)
    {
        _arrivesUntil = Time.Now + Afterglow;
        FillAmount = MathF.Min(FillAmount + amount, MaxFill);
        if (FillAmount <= LeastFill || IsHaveLiquid)
            return;
        (IsHaveLiquid, IsEmpty) = (true, false);

        // It slept while it was empty, and still has its rim where that was when it was tipped out.
        CalculateLevel();
        Announce(OnIsHaveLiquid);
    }

    public void UpdateContainer()
    {
        if (!SceneObject.IsActiveInHierarchy)
            return;
        MeasureMotion();
        if (IsCanCalculate && !IsSleeping)
            CalculateLevel();
        CheckEmpty();
        TryPourOut();
        StopSpentEffects();
    }

    public void OnActivateObject()
    {
        if (!IsActiveAndEnabled)
            return;
        _updateHandle.Start(PersistentUpdateType.Regular, OnUpdate);
        _updateHandle.Start(PersistentUpdateType.Late, RememberFill);
    }

    public void OnDeactivateObject()
    {
        RemoveUpdates();
        IsSleeping = true;
    }

    public bool IsCanBeDeactivated() => !IsPourOut;

    protected override void OnWake()
    {
        _liquidFlow = _flowOobject.SceneObject.GetInChildren<LiquidFlow>(includeInactive: true)!;
        _surfaceMarker = GetInParent<SurfaceMarker>();
        _waterVolume.Material.SetInt(StencilRefProperty, _stencilRef);
        _waterPlane?.Material.SetInt(StencilRefProperty, _stencilRef);
        _boilingSize = _boilingBubbles.StartSize;

        // One that starts filled and never moves would otherwise have no level.
        RememberFill();
        CalculateLevel();
    }

    protected override void OnEnable()
    {
        _surfaceMarker?.OnFunctionAreaChange += SetBoilingOnHotArea;
        OnActivateObject();
    }

    protected override void OnDisable()
    {
        _surfaceMarker?.OnFunctionAreaChange -= SetBoilingOnHotArea;
        RemoveUpdates();
    }

    private void RemoveUpdates()
    {
        _updateHandle.Stop(PersistentUpdateType.Regular);
        _updateHandle.Stop(PersistentUpdateType.Late);
    }

    private void OnUpdate()
    {
        IsSleeping = IsEmpty;
        _waterVolume.Enabled = !IsEmpty;
    }

    private void CheckEmpty()
    {
        if (FillAmount > 0f || IsEmpty)
            return;
        (IsEmpty, IsHaveLiquid) = (true, false);
        Announce(OnIsEmpty);
    }

    private void Announce(Action<LiquidContainer>? listeners)
    {
        CheckHotArea();
        SwitchLiquidVisible();
        listeners?.Invoke(this);
    }

    private void SwitchLiquidVisible() => _waterPlane?.Enabled = IsHaveLiquid && !IsEmpty;

    private void StopSpentEffects()
    {
        if (!IsLiquidAdded)
            _bubbles.Stop();
        if (Time.Now >= _overflowsUntil)
            _overFlow.Stop();
    }
}
