using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Interaction.Prompts;

namespace Housecat.Game.Hud.Hints;

/// <summary>
/// Lends out the scene's markers, and keeps each over its object, or at the nearest edge of the screen or of what
/// covers it.
/// </summary>
public sealed partial class HintTargeter : Behaviour
{
    /// <summary>Seconds.</summary>
    private const float FadeTime = 0.3f;

    /// <summary>Canvas units that a distance takes up.</summary>
    private static readonly Vector2 LabelSize = new(52f, 18f);

    /// <summary>Canvas units that a pin and its distance take up above its place.</summary>
    private const float PinHeight = 84f;

    internal List<HintTarget> _hintTargets = [];

    /// <summary>What floats over the things that the cat could use, and so over their pins.</summary>
    internal PressButtonInfo[] _signs = [];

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
        foreach (var marker in _hintTargets)
            if (marker.IsInView)
                marker.distanceLabel.Enabled = marker.IsLegible && !IsLabelCovered(marker);
        Advise(camera);
    }

    /// <summary>Where pins crowd, only the nearest tells its distance, and none does behind a sign.</summary>
    private bool IsLabelCovered(HintTarget marker)
    {
        var unit = Require<Canvas>().PixelsPerUnit;
        foreach (var sign in _signs)
        {
            var beside = Vector2.Abs(sign._pill.ScreenCentre - marker.distanceLabel.Panel.ScreenCentre) / unit;
            var room = (sign._pill.Rect.Size + LabelSize) / 2f;
            if (sign.IsShowing && beside.X < room.X && beside.Y < room.Y)
                return true;
        }

        foreach (var other in _hintTargets)
        {
            if (!other.IsInView || other.DistanceToTarget >= marker.DistanceToTarget)
                continue;
            var apart = (marker.Transform.Position - other.Transform.Position).AsVector2() / unit;
            if (MathF.Abs(apart.X) < LabelSize.X && apart.Y > LabelSize.Y - PinHeight && apart.Y < LabelSize.Y)
                return true;
        }

        return false;
    }

    private void FadeTo(float alpha) => Require<UiGroup>().FadeTo(alpha, FadeTime);
}
