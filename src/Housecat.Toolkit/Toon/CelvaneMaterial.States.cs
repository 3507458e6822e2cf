/*
 * Gives typed access to the material's draw state: culling, depth test, queue, modes and stencil.
 * Enumerations are stored as their numbers and cast back unchecked, so a number without a name
 * comes back as an undefined value. The stencil settings are held twice, in live properties and in
 * spares: SetStencil writes both, and UseStencil clears or refills only the live ones.
 */
using Housecat.Engine.Graphics.Materials;
using Id = Housecat.Toolkit.Toon.ToonProperties;

namespace Housecat.Toolkit.Toon;

// How it is drawn. The two modes here are only numbers: SetRenderingMode and SetTransparencyMode act on them.
public sealed partial class CelvaneMaterial
{
    public CVCullMode RenderFace
    {
        get => (CVCullMode)_target.GetInt(Id.Cull);
        set => _target.SetInt(Id.Cull, (int)value);
    }

    public HighGradientAxis HighGradientAxis
    {
        get => (HighGradientAxis)_target.GetInt(Id.Axis);
        set => _target.SetInt(Id.Axis, (int)value);
    }

    public Comparison ZTest
    {
        get => (Comparison)_target.GetInt(Id.ZTest);
        set => _target.SetInt(Id.ZTest, (int)value);
    }

    public TransparencyMode TransparencyMode
    {
        get => (TransparencyMode)_target.GetInt(Id.TransparencyMode);
        set => _target.SetInt(Id.TransparencyMode, (int)value);
    }

    public CVRenderingMode RenderingMode
    {
        get => (CVRenderingMode)_target.GetInt(Id.RenderingMode);
        set => _target.SetInt(Id.RenderingMode, (int)value);
    }

    /// <summary>
    /// SetRenderingMode overwrites the queue, so a custom order has to be set after it.
    /// </summary>
    public int RenderOrder
    {
        get => _target.RenderQueue;
        set => _target.RenderQueue = value;
    }

    /// <summary>
    /// Reads the live property, so it gives 0 once UseStencil has been set to false, though the
    /// spare still holds the old number.
    /// </summary>
    public float StencilReference
    {
        get => _target.GetFloat(Id.StencilRef);
        set => SetStencil(Id.StencilRef, Id.StencilRefBack, value);
    }

    public Comparison StencilCompareOp
    {
        get => (Comparison)_target.GetInt(Id.StencilComp);
        set => SetStencil(Id.StencilComp, Id.StencilCompBack, (int)value);
    }

    public StencilOperation StencilPassOp
    {
        get => (StencilOperation)_target.GetInt(Id.StencilPass);
        set => SetStencil(Id.StencilPass, Id.StencilPassBack, (int)value);
    }

    /// <summary>
    /// Switching it off keeps the settings in spare properties, from which switching it on restores them.
    /// </summary>
    public bool UseStencil
    {
        get => _target.GetInt(Id.UseStencil) > 0;
        set
        {
            Switch(Id.UseStencil, value);
            // A reference of 3 becomes 0 when switched off, while the spare keeps 3 and gives it
            // back when switched on. Switching on takes whatever the spares hold, so they must
            // have been filled first, as SetStencil does.
            _target.SetFloat(Id.StencilRef, value ? _target.GetFloat(Id.StencilRefBack) : 0f);
            _target.SetFloat(Id.StencilComp, value ? _target.GetFloat(Id.StencilCompBack) : 0f);
            _target.SetFloat(Id.StencilPass, value ? _target.GetFloat(Id.StencilPassBack) : 0f);
        }
    }

    /// <summary>
    /// Writes both copies so that a later UseStencil = true brings back the latest setting and not
    /// an older one.
    /// </summary>
    private void SetStencil(ShaderProperty property, ShaderProperty spare, float value)
    {
        _target.SetFloat(property, value);
        _target.SetFloat(spare, value);
    }
}
