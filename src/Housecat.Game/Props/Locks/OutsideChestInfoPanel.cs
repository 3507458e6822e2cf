/*
 * Swaps a label for an icon in two steps: Open fades the label out, and its completion callback
 * switches the icon on and fades it in.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.Props.Doors;

namespace Housecat.Game.Props.Locks;

/// <summary>Shows a question mark until a task opens it, and then an icon.</summary>
public sealed class OutsideChestInfoPanel : Behaviour, IOpenable
{
    private const float FadeTime = 0.2f;

    private static readonly ShaderProperty IconBaseColorPropId = "_BaseColor";

    internal MeshRenderer iconMeshRenderer;
    internal Label unknownLabel;

    public void Open() => unknownLabel.TweenAlpha(0f, FadeTime).OnComplete(ShowIcon);

    protected override void OnWake()
    {
        // The icon starts transparent as well as disabled; otherwise ShowIcon would have no fade
        // to show and the icon would pop in at full white.
        iconMeshRenderer.Material.SetColour(IconBaseColorPropId, Colour.White.WithAlpha(0f));
        iconMeshRenderer.Enabled = false;
    }

    private void ShowIcon()
    {
        iconMeshRenderer.Enabled = true;
        Tweens.ToColour(iconMeshRenderer.Material, IconBaseColorPropId, Colour.White, FadeTime).For(this);
    }
}
