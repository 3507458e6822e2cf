/*
 * Wraps a Material and sets up how it blends with what is behind it. SetRenderingMode settles
 * which transparency mode fits, writes depth and queue, then hands over to SetTransparencyMode,
 * which looks up the factors in FactorsOf and stores them through SetBlending. The static forms
 * take many materials at once and the instance forms pass the wrapped one.
 */
using Housecat.Engine.Graphics.Materials;
using static Housecat.Toolkit.Toon.BlendFactor;
using Id = Housecat.Toolkit.Toon.ToonProperties;

namespace Housecat.Toolkit.Toon;

/// <summary>
/// A typed view of a toon material. It copies nothing: a change reaches every renderer that shares the material.
/// </summary>
public sealed partial class CelvaneMaterial(Material material)
{
    private const string Premultiplies = "_ALPHAPREMULTIPLY_ON";

    private readonly Material _target = material;

    public Material SourceMaterial => _target;

    /// <summary>
    /// Recognises a material by the presence of the Version property alone. The constructor does
    /// not run this test, so callers with an unknown material should.
    /// </summary>
    public static bool IsCelvaneMaterial(Material material) => material.Has(Id.Version);

    /// <summary>Sets the queue, depth writing and blending together.</summary>
    public static void SetRenderingMode(
        CVRenderingMode mode,
        TransparencyMode transparencyMode,
        params ReadOnlySpan<Material> materials
    )
    {
        // Makes the two modes agree: Opaque with Additive becomes Off, Transparent with Off
        // becomes Alpha, and Transparent with Additive stays.
        if (mode == CVRenderingMode.Opaque)
            transparencyMode = TransparencyMode.Off;
        else if (mode == CVRenderingMode.Transparent && transparencyMode == TransparencyMode.Off)
            transparencyMode = TransparencyMode.Alpha;

        foreach (var material in materials)
        {
            material.SetInt(Id.RenderingMode, (int)mode);
            // An undefined mode is still recorded, but depth writing and queue keep their values;
            // the transparency mode is applied to it all the same.
            if (!Enum.IsDefined(mode))
                continue;

            material.WritesDepth = mode == CVRenderingMode.Opaque;
            material.RenderQueue = mode == CVRenderingMode.Opaque ? RenderQueues.Opaque : RenderQueues.Transparent;
        }

        SetTransparencyMode(transparencyMode, materials);
    }

    /// <summary>Sets only the blending.</summary>
    public static void SetTransparencyMode(TransparencyMode mode, params ReadOnlySpan<Material> materials)
    {
        foreach (var material in materials)
        {
            material.SetInt(Id.TransparencyMode, (int)mode);
            material.SetKeyword(
                Premultiplies,
                mode is TransparencyMode.Premultiply or TransparencyMode.Additive or TransparencyMode.Multiply
            );
            // An unknown mode gives null and leaves the blend factors as they were, though its
            // number is already stored and the keyword is off.
            if (FactorsOf(mode) is var (source, destination, alphaDestination))
                SetBlending(source, destination, One, alphaDestination, material);
        }
    }

    /// <summary>
    /// Passing Off means Transparent ends up as Alpha, even if the material was Additive before;
    /// use the static form to choose another.
    /// </summary>
    public void SetRenderingMode(CVRenderingMode mode) => SetRenderingMode(mode, TransparencyMode.Off, _target);

    public void SetTransparencyMode(TransparencyMode mode) => SetTransparencyMode(mode, _target);

    public void SetMainTextureOffset(float x, int y) => _target.SetTextureOffset(Id.BaseMap, new Vector2(x, y));

    /// <summary>Wraps a copy of the material.</summary>
    public CelvaneMaterial Clone() => new(_target.Clone());

    /// <summary>
    /// Source colour, destination colour and destination alpha; the source alpha factor is One for
    /// them all. With Alpha, a source alpha of 0.25 gives a quarter of the new colour plus three
    /// quarters of the old.
    /// </summary>
    private static (BlendFactor, BlendFactor, BlendFactor)? FactorsOf(TransparencyMode mode) =>
        mode switch
        {
            TransparencyMode.Off => (One, Zero, Zero),
            TransparencyMode.Alpha => (SrcAlpha, OneMinusSrcAlpha, OneMinusSrcAlpha),
            TransparencyMode.Premultiply => (One, OneMinusSrcAlpha, OneMinusSrcAlpha),
            TransparencyMode.Additive => (One, One, OneMinusSrcAlpha),
            TransparencyMode.Multiply => (DstColor, Zero, Zero),
            _ => null,
        };

    private static void SetBlending(
        BlendFactor src,
        BlendFactor dst,
        BlendFactor aSrc,
        BlendFactor aDst,
        Material material
    )
    {
        material.SetInt(Id.SrcBlend, (int)src);
        material.SetInt(Id.DstBlend, (int)dst);
        material.SetInt(Id.AlphaSrcBlend, (int)aSrc);
        material.SetInt(Id.AlphaDstBlend, (int)aDst);
    }
}
