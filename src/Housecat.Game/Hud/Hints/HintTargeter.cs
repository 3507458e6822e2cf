using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Game.Hud.Hints;

/// <summary>
/// Lends out the scene's markers, and keeps each over its object, or at the nearest edge of the screen or of what
/// covers it.
/// </summary>
public sealed partial class HintTargeter : Behaviour
{
    /// <summary>Seconds.</summary>
    private const float FadeTime = 0.3f;

    /// <summary>Canvas units that a pin and its distance take up above its place.</summary>
    private const float PinHeight = 84f;

    internal List<HintTarget> _hintTargets = [];

    public void ActivateHintTargets(
        IReadOnlyList<Transform> hintPoints,
        out List<HintTarget> usedHintTargets,
        Colour colour
    )
    {
        usedHintTargets = [];
        foreach (var (index, point) in hintPoints.Index())
        {
            if (GetAvailabeHintTarget() is not { } marker)
            {
                Log.Error("Not enough hint targets");
                continue;
            }

            marker.SetTarget(point, index);
            marker.UpdateColor(colour);
            usedHintTargets.Add(marker);
        }
    }

    public HintTarget? GetAvailabeHintTarget() => _hintTargets.Find(marker => !marker.IsBussy);

    public void HideTargets() => FadeTo(0f);

    public void ShowTargets() => FadeTo(1f);

    protected override void OnStart()
    {
        _hintTargets.ForEach(marker => marker.UnTarget());
        foreach (var sprite in _hintTargets.Select(marker => marker._waySprite).Distinct())
            Interface.PaintAhead(sprite);
    }

    // After the camera has moved, or the markers would trail behind their objects.
    protected override void OnBeforeRender()
    {
        if (Graphics.MainCamera is not { } camera)
            return;

        foreach (var marker in _hintTargets)
            if (marker is { IsPointing: true, IsOutOfDistance: false, TargetTransform: { } target })
                Place(marker, camera, target.Position);
    }

    private void FadeTo(float alpha) => Require<UiGroup>().FadeTo(alpha, FadeTime);
}
