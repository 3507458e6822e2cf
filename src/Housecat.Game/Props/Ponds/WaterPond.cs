using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Speed;
using Housecat.Toolkit.Toon;

namespace Housecat.Game.Props.Ponds;

/// <summary>
/// Draws a pond's ripples, each frame from the last, where the things that it tracks move through it.
/// </summary>
public sealed class WaterPond : Behaviour, IActivationHandler, IDisposable
{
    /// <summary>Metres: the slab round its origin in which things touch the water.</summary>
    private const float Depth = 0.1f;

    /// <summary>The share of that depth above which a thing is clear of the water.</summary>
    private const float ClearHeight = 1.05f;

    public static readonly ShaderProperty DataHash = "_Data";
    public static readonly ShaderProperty PreviousMapHash = "_PreviousMap";

    // Metres: the cat's girth and height, and the width of its paw.
    private const float CatRadius = 0.12f;
    private const float CatHeight = 0.3f;
    private const float PawRadius = 0.05f;

    private static readonly Colour Calm = new(1f, 1f, 0f);
    private static readonly Vector4 FirstRipple = new(0.5f, 0.5f, 1f, 1f);

    internal Material ripplesDrawerMaterial;
    internal CelvaneMaterial waterPondMaterial;
    internal int textureResolution = 256;
    internal int maxElementsCount = 5;
    internal List<WaterPondElement> elements = [];

    /// <summary>Metres along each side of its square, which does not turn with it.</summary>
    [SetByContent]
    internal float boundsXZSize = 1f;

    /// <summary>Metres a second from which a thing makes waves.</summary>
    internal float speedThreshold = 0.05f;
    internal bool needToUpdateFromStart;

    private Locomotion? _cat;
    private Vector4[] _shaderData = [];
    private Bounds _bounds;
    private RenderTexture? _currentTexture;
    private RenderTexture? _previousTexture;
    private bool _initialized;
    private bool _needToUpdate;
    private bool _isFirstFrame;

    public void Construct(Locomotion? cat) => _cat = cat;

    public void Initialize()
    {
        _shaderData = new Vector4[maxElementsCount];
        InitializeTextures();
        Clear();
        _bounds = new(Transform.Position, new(boundsXZSize, Depth, boundsXZSize));
        ripplesDrawerMaterial.SetTexture(PreviousMapHash, _previousTexture);
        waterPondMaterial.NormalMap = _currentTexture;
        _initialized = _isFirstFrame = true;

        // Nobody wakes a pond that the cat is beside already.
        _needToUpdate = needToUpdateFromStart || Get<ObjectActivityController>() is { IsActive: true };
    }

    public void InitializeTextures()
    {
        _currentTexture ??= new(textureResolution, textureResolution);
        _previousTexture ??= new(textureResolution, textureResolution);
    }

    public void Clear()
    {
        if (_currentTexture is null || _previousTexture is null)
            return;
        Graphics.Commands.Clear(_currentTexture, Calm);
        Graphics.Commands.Clear(_previousTexture, Calm);
    }

    public void Dispose()
    {
        _currentTexture?.Dispose();
        _previousTexture?.Dispose();
        (_currentTexture, _previousTexture, _initialized) = (null, null, false);
    }

    public void OnActivateObject() => _needToUpdate = true;

    /// <summary>What swims on meanwhile would leave its rings behind.</summary>
    public void OnDeactivateObject()
    {
        _needToUpdate = false;
        waterPondMaterial.SourceMaterial.SetVectors(DataHash, new Vector4[maxElementsCount]);
    }

    /// <summary>
    /// Wherever there is room for them, the cat and its paws make ripples too. The water halves their size.
    /// </summary>
    protected override void OnStart()
    {
        if (_cat is null)
            return;
        Add(_cat.Get<Speedometer>(), CatRadius, CatHeight);
        Add(_cat.Rig.LeftSurfaceDetector.Speedometer, PawRadius);
        Add(_cat.Rig.RightSurfaceDetector.Speedometer, PawRadius);

        void Add(Speedometer? speedometer, float radius, float height = 0f)
        {
            if (speedometer is not null && !elements.Exists(element => element.Speedometer == speedometer))
                elements.Add(new(speedometer, 2f * radius / boundsXZSize, height));
        }
    }

    protected override void OnDisable() => _initialized = false;

    protected override void OnDestroy() => Dispose();

    protected override void OnFrame()
    {
        if (!_initialized)
            Initialize();
        if (!_needToUpdate)
            return;

        for (var i = 0; i < Math.Min(elements.Count, _shaderData.Length); i++)
            if (!elements[i].Speedometer.IsDestroyed)
                _shaderData[i] = Describe(elements[i]);
        var first = _shaderData[0];
        if (_isFirstFrame)
            _shaderData[0] = FirstRipple;
        ripplesDrawerMaterial.SetVectors(DataHash, _shaderData);
        if (!_isFirstFrame)
            waterPondMaterial.SourceMaterial.SetVectors(DataHash, _shaderData);

        // Left in a slot that no element writes, the first ripple would never end.
        (_shaderData[0], _isFirstFrame) = (first, false);
        Graphics.Commands.Copy(_currentTexture!, _previousTexture);
        Graphics.Commands.Blit(_previousTexture, _currentTexture, ripplesDrawerMaterial);
    }

    private Vector4 Describe(WaterPondElement element)
    {
        // Of what reaches through the surface, only the part that is there stirs it.
        var position = element.Speedometer.Transform.Position;
        position.Y += Scalar.Clamp(_bounds.Centre.Y - position.Y, 0f, element.Height);
        var place = (position - _bounds.Min) / _bounds.Size;
        var wetness = place.Y > ClearHeight ? 0f : Scalar.Clamp01(place.Y);
        return new(
            place.X,
            place.Z,
            element.ElementRadius * wetness,
            element.Speedometer.WorldLinearSpeed >= speedThreshold ? 1f : 0f
        );
    }
}
