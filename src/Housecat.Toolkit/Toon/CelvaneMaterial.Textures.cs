/*
 * Reads and writes the material's textures, where null means no texture. Assigning a texture does
 * not switch on the feature that uses it: the matching Enable property must be set too, or the
 * shader variant stays the same. DissolveScale differs in that it sets the tiling of DissolveMap.
 */
using Housecat.Engine.Graphics.Textures;
using Id = Housecat.Toolkit.Toon.ToonProperties;

namespace Housecat.Toolkit.Toon;

// Textures.
public sealed partial class CelvaneMaterial
{
    public Texture? BaseMap
    {
        get => _target.GetTexture(Id.BaseMap);
        set => _target.SetTexture(Id.BaseMap, value);
    }

    public Texture? NormalMap
    {
        get => _target.GetTexture(Id.BumpMap);
        set => _target.SetTexture(Id.BumpMap, value);
    }

    public Texture? EmissionMap
    {
        get => _target.GetTexture(Id.EmissionMap);
        set => _target.SetTexture(Id.EmissionMap, value);
    }

    public Texture? GlossTexture
    {
        get => _target.GetTexture(Id.Gloss);
        set => _target.SetTexture(Id.Gloss, value);
    }

    /// <summary>
    /// One texture for emission, smoothness and metallic together, going by its identifier;
    /// EnableESM chooses the variant for it.
    /// </summary>
    public Texture? ESMTexture
    {
        get => _target.GetTexture(Id.EmissionSmoothnessMetallic);
        set => _target.SetTexture(Id.EmissionSmoothnessMetallic, value);
    }

    public Texture? CustomLightmapTexture
    {
        get => _target.GetTexture(Id.CustomLightMap);
        set => _target.SetTexture(Id.CustomLightMap, value);
    }

    public Texture? LightRampTexture
    {
        get => _target.GetTexture(Id.LightRampTex);
        set => _target.SetTexture(Id.LightRampTex, value);
    }

    public Texture? HighGradientTexture
    {
        get => _target.GetTexture(Id.HighGradientTex);
        set => _target.SetTexture(Id.HighGradientTex, value);
    }

    public Texture? DissolveMap
    {
        get => _target.GetTexture(Id.DissolveMap);
        set => _target.SetTexture(Id.DissolveMap, value);
    }

    public Texture? ReflectionsCustomCubeMap
    {
        get => _target.GetTexture(Id.CubeMap);
        set => _target.SetTexture(Id.CubeMap, value);
    }

    public float DissolveScale
    {
        // Reports X alone, so a scale of (2, 3) reads as 2.
        get => _target.GetTextureScale(Id.DissolveMap).X;
        // Sets both axes alike: writing 2 over (2, 3) gives (2, 2).
        set => _target.SetTextureScale(Id.DissolveMap, new Vector2(value));
    }
}
