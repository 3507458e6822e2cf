using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Game.Hud.Menus;

/// <summary>Makes the image on its object pulse.</summary>
public sealed class ImageFader : Behaviour
{
    /// <summary>The lowest and the highest alpha.</summary>
    internal Vector2 alphaLimits = new(0f, 1f);

    /// <summary>Fades, up or down, in a second.</summary>
    [SetByContent]
    internal float fadeSpeed = 1f;

    private float alphaTime;

    private Image Image => field ??= Require<Image>();

    protected override void OnFrame()
    {
        alphaTime = (alphaTime + Time.DeltaTime * fadeSpeed) % 2f;
        Image.Alpha = Scalar.Lerp(alphaLimits.X, alphaLimits.Y, 1f - MathF.Abs(alphaTime - 1f));
    }
}
