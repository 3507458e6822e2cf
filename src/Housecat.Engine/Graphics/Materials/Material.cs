/*
 * Layers a material's own values over its shader's defaults, and derives the render state and the
 * keyword variant from them. The inherited getters go through the TryGet overridden here, so they
 * see the defaults as well. Setting a value raises Version, and State is worked out again only
 * when Version has moved since the last time. A change of keywords or shader rebuilds Variant and
 * raises Version too.
 */
using Housecat.Engine.Graphics.Textures;
using Housecat.Engine.Maths;

namespace Housecat.Engine.Graphics.Materials;

/// <summary>
/// A shader with its values, keywords and place in the order of drawing. What is not set reads as the shader's default.
/// </summary>
public sealed class Material(Shader shader) : PropertyBlock
{
    /// <summary>
    /// An opacity that nobody sees, by which EvenAreas.glsl knows letters and pictures. Their own texture smooths them,
    /// and a second smoothing would smear them.
    /// </summary>
    public const float OpacityOfPrint = 254 / 255f;

    /// <summary>
    /// Counted up atomically, so materials made on different threads get different ids; the first
    /// gets 1.
    /// </summary>
    private static int _lastId;

    /// <summary>
    /// Ordinal sorting gives the same Variant whatever the order of enabling. Keywords that the
    /// shader doesn't mention are kept as well, and count once a shader that mentions them is set.
    /// </summary>
    private readonly SortedSet<string> _keywords = new(StringComparer.Ordinal);
    private int? _renderQueue;
    private RenderState _state;
    /// <summary>
    /// Version starts at 0 and counts up, so -1 makes the first read of State work it out.
    /// </summary>
    private int _stateVersion = -1;

    public Material(Shader shader, Colour colour)
        : this(shader) => Colour = colour;

    public int Id { get; } = Interlocked.Increment(ref _lastId);

    /// <summary>
    /// Taken from the first shader; setting another one later doesn't rename the material.
    /// </summary>
    public string Name { get; set; } = shader.Name;

    public Shader Shader
    {
        get;
        set
        {
            // Another shader may mention other keywords and bring other defaults, so Variant and
            // State both have to follow. The initialiser below fills the field without coming
            // through here.
            field = value;
            KeywordsChanged();
        }
    } = shader;

    /// <summary>
    /// Follows the shader, even one that is set later, until a queue is set here; from then on that
    /// number holds.
    /// </summary>
    public int RenderQueue
    {
        get => _renderQueue ?? Shader.RenderQueue;
        set => _renderQueue = value;
    }

    public Colour Colour
    {
        get => GetColour(ShaderProperties.BaseColour);
        set => SetColour(ShaderProperties.BaseColour, value);
    }

    public Texture? Texture
    {
        get => GetTexture(ShaderProperties.BaseMap);
        set => SetTexture(ShaderProperties.BaseMap, value);
    }

    /// <summary>
    /// Read through State, so that a value set nowhere comes out as Back; GetInt would give 0,
    /// which is Off.
    /// </summary>
    public CullMode Cull
    {
        get => State.Cull;
        set => SetInt(ShaderProperties.Cull, (int)value);
    }

    public Comparison DepthTest
    {
        get => State.DepthTest;
        set => SetInt(ShaderProperties.DepthTest, (int)value);
    }

    public bool WritesDepth
    {
        get => State.WritesDepth;
        set => SetInt(ShaderProperties.DepthWrite, value ? 1 : 0);
    }

    public RenderState State
    {
        get
        {
            // Threads may share a material that no longer changes, so the version is published last.
            if (Volatile.Read(ref _stateVersion) != Version)
            {
                _state = RenderState.Of(this);
                Volatile.Write(ref _stateVersion, Version);
            }
            return _state;
        }
    }

    /// <summary>
    /// The enabled keywords that the shader mentions, sorted and separated by spaces: one compiled variant.
    /// </summary>
    public string Variant { get; private set; } = "";

    /// <summary>
    /// A value that was set to zero or to a null texture still counts as set, and hides the
    /// shader's default.
    /// </summary>
    public override bool TryGet(ShaderProperty property, out PropertyValue value) =>
        base.TryGet(property, out value) || Shader.Defaults.TryGet(property, out value);

    /// <summary>Leaves out the shader's defaults, which global values win over.</summary>
    public bool TryGetOwn(ShaderProperty property, out PropertyValue value) => base.TryGet(property, out value);

    public bool HasKeyword(string keyword) => _keywords.Contains(keyword);

    public void EnableKeyword(string keyword) => SetKeyword(keyword, true);

    public void DisableKeyword(string keyword) => SetKeyword(keyword, false);

    public void SetKeyword(string keyword, bool isEnabled)
    {
        if (isEnabled != HasKeyword(keyword) && (isEnabled ? _keywords.Add(keyword) : _keywords.Remove(keyword)))
            KeywordsChanged();
    }

    /// <summary>Sets blending, depth writing and the queue together.</summary>
    public Material WithBlending(BlendMode mode)
    {
        // With Alpha and the Add operation, an opacity of 0.25 drawn over 0.5 leaves 0.25 + 0.5 *
        // 0.75 = 0.625. Additive and Multiply weigh alpha by Zero and One, so the target's alpha
        // stays as it was. The blend operation itself is not touched here.
        var (source, destination, alphaSource, alphaDestination) = mode switch
        {
            BlendMode.Alpha => (
                BlendWeight.SourceAlpha,
                BlendWeight.OneMinusSourceAlpha,
                BlendWeight.One,
                BlendWeight.OneMinusSourceAlpha
            ),
            BlendMode.Premultiplied => (
                BlendWeight.One,
                BlendWeight.OneMinusSourceAlpha,
                BlendWeight.One,
                BlendWeight.OneMinusSourceAlpha
            ),
            BlendMode.Additive => (BlendWeight.SourceAlpha, BlendWeight.One, BlendWeight.Zero, BlendWeight.One),
            BlendMode.Multiply => (BlendWeight.DestinationColour, BlendWeight.Zero, BlendWeight.Zero, BlendWeight.One),
            _ => (BlendWeight.One, BlendWeight.Zero, BlendWeight.One, BlendWeight.Zero),
        };
        SetInt(ShaderProperties.SourceBlend, (int)source);
        SetInt(ShaderProperties.DestinationBlend, (int)destination);
        SetInt(ShaderProperties.AlphaSourceBlend, (int)alphaSource);
        SetInt(ShaderProperties.AlphaDestinationBlend, (int)alphaDestination);
        WritesDepth = mode == BlendMode.Opaque;
        RenderQueue = mode == BlendMode.Opaque ? RenderQueues.Opaque : RenderQueues.Transparent;
        return this;
    }

    public Material WithStencil(int reference, Comparison test, StencilOperation onPass = StencilOperation.Keep)
    {
        // A shader can name its own property for the reference, and RenderState.Of reads it under
        // the name that the current shader gives.
        SetInt(Shader.StencilReference, reference);
        SetInt(ShaderProperties.StencilTest, (int)test);
        SetInt(ShaderProperties.StencilPass, (int)onPass);
        return this;
    }

    public Material Clone()
    {
        // The nullable field is copied, not the property, so a clone of a material without a queue
        // of its own still follows its shader. CopyFrom takes only the material's own values;
        // textures are shared, arrays are not.
        var copy = new Material(Shader) { Name = Name + "(Clone)", _renderQueue = _renderQueue };
        copy.CopyFrom(this);
        copy._keywords.UnionWith(_keywords);
        copy.Variant = Variant;
        return copy;
    }

    public override string ToString() => Name;

    private void KeywordsChanged()
    {
        // Mentions looks for the keyword anywhere in the source, even within a longer word.
        // Version goes up although no value changed, since a new shader's defaults can alter
        // State.
        Variant = string.Join(' ', _keywords.Where(Shader.Mentions));
        Version++;
    }
}
