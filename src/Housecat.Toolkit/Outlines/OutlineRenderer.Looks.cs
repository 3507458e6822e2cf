using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Outlines;

// Colours, width and queue can change at any time. The other settings are read at the start.
public sealed partial class OutlineRenderer
{
    private const int BaseQueue = 3100;

    public bool IsOutlineUsed { get; set; } = true;

    /// <summary>1 is about three pixels of a 720-line picture.</summary>
    public float OutlineWidth
    {
        get;
        set
        {
            field = value;
            OutlineMaterial?.SetFloat(OutlineMaterials.OutlineWidth, value);
        }
    } = 1f;

    public Colour OutlineColor
    {
        get;
        set
        {
            field = value;
            OutlineMaterial?.SetColour(OutlineMaterials.OutlineColor, value);
        }
    } = Colour.White;

    public bool UseOutlineAnimation { get; set; }

    /// <summary>The fade lasts one over this many seconds.</summary>
    public float OutlineAnimationSpeed { get; set; } = 5f;

    public VisibilityMode OutlineVisibilityMode { get; set; }

    /// <summary>Keeps the line as wide on the screen at any distance.</summary>
    public bool UseWidthDistanceCorrection { get; set; } = true;

    /// <summary>Copied in place of the usual outline material.</summary>
    public Material? OutlineTemplate { get; set; }

    public bool IsTintUsed { get; set; }

    public Colour TintColor
    {
        get;
        set
        {
            field = value;
            TintMaterial?.SetColour(OutlineMaterials.TintColor, value);
        }
    } = new(1f, 1f, 1f, 0.5f);

    public bool UseTintAnimation { get; set; }

    public float TintAnimationSpeed { get; set; } = 5f;

    public VisibilityMode TintVisibilityMode { get; set; }

    /// <summary>Copied in place of the usual tint material.</summary>
    public Material? TintTemplate { get; set; }

    /// <summary>Counted from the queue of highlights.</summary>
    public int RenderQueue
    {
        get;
        set
        {
            field = value;
            WriteRenderQueue();
        }
    }

    public Material? OutlineMaterial { get; private set; }

    public Material? OutlineMaskMaterial { get; private set; }

    public Material? TintMaterial { get; private set; }

    public Material? TintMaskMaterial { get; private set; }

    /// <summary>
    /// Of the shapes that highlights are drawn with. Drivers compile a shader anew for another layout.
    /// </summary>
    public static VertexLayout ShapeLayout { get; } = VertexLayout.Standard.With(new(VertexAttribute.TexCoord0));

    /// <summary>The materials of the usual outline, to warm their shaders up.</summary>
    public static Material[] ShaderSamples()
    {
        var usual = new OutlineRenderer { OutlineVisibilityMode = VisibilityMode.Default };
        usual.CreateOutlineMaterials();
        return [usual.OutlineMaskMaterial!, usual.OutlineMaterial!];
    }

    public void DisableOutline() => (IsOutlineUsed, OutlineMaterial, OutlineMaskMaterial) = (false, null, null);

    public void DisableTint() => (IsTintUsed, TintMaterial, TintMaskMaterial) = (false, null, null);

    private void CreateMaterials()
    {
        if (IsOutlineUsed)
            CreateOutlineMaterials();
        if (IsTintUsed)
            CreateTintMaterials();
        WriteRenderQueue();
    }

    private void CreateOutlineMaterials()
    {
        OutlineMaskMaterial = OutlineMaterials.NewMask("OutlineMaskMaterial", OutlineGroup, OutlineVisibilityMode);
        OutlineMaterial = OutlineMaterials.Highlight(
            OutlineTemplate?.Clone() ?? new Material(OutlineMaterials.OutlineShader),
            OutlineGroup,
            OutlineVisibilityMode,
            UseOutlineAnimation ? OutlineAnimationSpeed : OutlineMaterials.Immediate
        );
        OutlineMaterial.SetFloat(OutlineMaterials.OutlineWidth, OutlineWidth);
        OutlineMaterial.SetColour(OutlineMaterials.OutlineColor, OutlineColor);
        OutlineMaterial.SetKeyword(OutlineMaterials.DistanceCorrectionKeyword, UseWidthDistanceCorrection);
        OutlineMaterial.SetFloat(OutlineMaterials.UseDistanceCorrection, UseWidthDistanceCorrection ? 1f : 0f);
    }

    private void CreateTintMaterials()
    {
        var stencil = OutlineGroup + 1;
        TintMaskMaterial = OutlineMaterials.NewMask("TintMaskMaterial", stencil, VisibilityMode.Default);
        TintMaterial = OutlineMaterials.Highlight(
            TintTemplate?.Clone() ?? new Material(OutlineMaterials.TintShader),
            stencil,
            TintVisibilityMode,
            UseTintAnimation ? TintAnimationSpeed : OutlineMaterials.Immediate
        );
        TintMaterial.SetColour(OutlineMaterials.TintColor, TintColor);
    }

    private void WriteRenderQueue()
    {
        OutlineMaterial?.RenderQueue = BaseQueue + RenderQueue;
        TintMaterial?.RenderQueue = BaseQueue + RenderQueue;
    }

    private void WriteAnimationState()
    {
        foreach (var material in (ReadOnlySpan<Material?>)[OutlineMaterial, TintMaterial])
        {
            material?.SetFloat(OutlineMaterials.ActivateTime, Time.Now);
            material?.SetFloat(OutlineMaterials.ActivateState, IsActive ? 1f : 0f);
        }
    }
}
