using Housecat.Engine.Audio;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Sound;
using Housecat.Game.World.Activity;

namespace Housecat.Game.Props.Garden;

/// <summary>
/// A bed of dirt. Seeds choose its plant, water grows that, and the last fruit picked clears it again.
/// </summary>
public sealed partial class WateringSurface : Behaviour, IDeactivationBlocker, IParticleTarget
{
    private const float GrowthEasingSeconds = 0.25f;
    private const float LoudestWatering = 0.5f;

    /// <summary>A second, at a full jet.</summary>
    private const float SoakingSpeed = 1.5f;
    private const float DryingSpeed = 0.03f;

    internal int WaterHitsRequired = 50;

    /// <summary>Water hits a second from a half-open valve up.</summary>
    internal float WaterHitsSpeed = 10f;

    /// <summary>Its first blend shape heaps it up.</summary>
    internal SkinnedMeshRenderer DirtPile;
    internal float DirtPileAnimationTime = 1f;

    /// <summary>One for each of the <see cref="Plants"/>.</summary>
    internal ParticleSystem[] SeedSprays = [];
    internal PlantGrowController[] Plants = [];

    /// <summary>Shown on the soil, more with each hit.</summary>
    internal SceneObject[] Seeds = [];
    internal int SeedsHitsRequired = 5;
    internal ParticleSystem AllHarvestedFX;

    /// <summary>Lies over the soil, and darkens it as far as its material is opaque.</summary>
    internal MeshRenderer WetSoil;

    private readonly LoopingSound audioLoop = new();
    private AudioEventSystem _audioEventSystem;
    private int _seedsHitsCount;
    private float _waterHitsCount;
    private bool _isPlantInitialized;
    private (float From, float To, float Seconds) _growth;
    private Tween? _heaping;
    private bool isWaterHitting;
    private float lastGrowthSpeed;
    private float _wetness;

    /// <summary>For every watering step at full growth.</summary>
    [Uncalled]
    public event Action? OnComplete;

    public bool SeedsPlanted { get; private set; }
    public PlantGrowController? CurrentPlant { get; private set; }

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    public bool IsCanBeDeactivated() => !SeedsPlanted;

    public void OnParticleHit(ParticleHit hit)
    {
        var kind = Array.IndexOf(SeedSprays, hit.Source);
        if (kind < 0 || SeedsPlanted)
            return;
        if (!_isPlantInitialized)
            CurrentPlant = Plants[kind];
        ShowSeeds(++_seedsHitsCount);
        SeedsPlanted = _seedsHitsCount == SeedsHitsRequired;
        if (SeedsPlanted)
            ShowMarker(WateringIcon);
    }

    /// <summary>As if that plant had been sown here and watered long ago.</summary>
    public void ShowGrown(PlantGrowController plant)
    {
        CurrentPlant = plant;
        ShowSeeds(_seedsHitsCount = SeedsHitsRequired);
        SeedsPlanted = true;
        Sprout(plant);
        (_waterHitsCount, _growth) = (WaterHitsRequired, (1f, 1f, GrowthEasingSeconds));
        plant.ShowGrown();
    }

    /// <summary>
    /// One step of watering. The last twentieth needs none: the task is done by then, so people would stop, and get no
    /// fruit.
    /// </summary>
    public void OnWaterHit(float growthSpeed)
    {
        _wetness = MathF.Min(_wetness + growthSpeed * Time.DeltaTime * SoakingSpeed, 1f);
        if (CurrentPlant is not { } plant)
            return;
        if (!_isPlantInitialized)
            Sprout(plant);

        _waterHitsCount += Scalar.Clamp01(2f * growthSpeed) * Time.DeltaTime * WaterHitsSpeed;
        var target = Scalar.Clamp01(_waterHitsCount / WaterHitsRequired);
        if (target >= PlantGrowController.Grown)
            target = 1f;

        // Restarted at every step, the easing would not arrive for as long as the water ran.
        if (target != _growth.To)
            _growth = (plant.Progress, target, 0f);
        (isWaterHitting, lastGrowthSpeed) = (_growth.To < 1f, growthSpeed);
        if (isWaterHitting)
            return;
        HideMarker();
        OnComplete?.Invoke();
    }

    // Eased by hand, since a tween would be made anew in every step of watering.
    protected override void OnFrame()
    {
        ShowWetness();
        if (!_isPlantInitialized || _growth.Seconds >= GrowthEasingSeconds)
            return;
        _growth.Seconds += Time.DeltaTime;
        var left = 1f - Scalar.Clamp01(_growth.Seconds / GrowthEasingSeconds);
        CurrentPlant!.Progress = _growth.To + (_growth.From - _growth.To) * left * left;
    }

    protected override void OnLateFrame()
    {
        if (isWaterHitting)
        {
            audioLoop.Play(_audioEventSystem.DigLoop, Transform);
            audioLoop.SetVolume(Scalar.Clamp(lastGrowthSpeed, 0f, LoudestWatering));
        }
        else
        {
            audioLoop.FadeOut();
        }
        isWaterHitting = false;
    }

    private void ShowWetness()
    {
        if (WetSoil.Enabled = _wetness > 0f)
            WetSoil.Material.Colour = Colour.White.WithAlpha(_wetness);
        _wetness = MathF.Max(_wetness - Time.DeltaTime * DryingSpeed, 0f);
    }

    private void Sprout(PlantGrowController plant)
    {
        plant.SceneObject.SetActive(true);
        plant.InitializePlant();
        plant.OnAllHarvested += ClearBed;
        _isPlantInitialized = true;
        Heap(BlendShape.FullWeight);
    }

    private void ClearBed(PlantGrowController plant)
    {
        plant.OnAllHarvested -= ClearBed;
        AllHarvestedFX.Play();
        plant.SceneObject.SetActive(false);
        (CurrentPlant, _isPlantInitialized, SeedsPlanted) = (null, false, false);
        (_seedsHitsCount, _waterHitsCount, _growth) = (0, 0f, default);
        Heap(0f);
        ShowSeeds(0);
        Log.Info("OnHarvestedAction");
    }

    private void Heap(float weight)
    {
        _heaping?.Kill();
        _heaping = Tweens
            .Value(
                DirtPile.GetBlendShapeWeight(0),
                weight,
                DirtPileAnimationTime,
                value => DirtPile.SetBlendShapeWeight(0, value)
            )
            .For(this);
    }

    private void ShowSeeds(int hits)
    {
        for (var i = 0; i < Seeds.Length; i++)
            Seeds[i].SetActive(i * SeedsHitsRequired < hits * Seeds.Length);
    }
}
