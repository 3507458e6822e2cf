using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Game.Hud.Hints;

/// <summary>Lends out the scene's markers, and keeps each over its object or at the nearest edge of the screen.</summary>
public sealed class HintTargeter : Behaviour
{
    /// <summary>Seconds.</summary>
    private const float FadeTime = 0.3f;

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

    protected override void OnStart() => _hintTargets.ForEach(marker => marker.UnTarget());

    // After the camera has moved, or the markers would trail behind their objects.
    protected override void OnBeforeRender()
    {
        if (Graphics.MainCamera is not { } camera)
            return;

        foreach (var marker in _hintTargets)
            if (marker is { TargetTransform: { } target, IsHided: false, IsOutOfDistance: false })
                Place(marker, camera.WorldToScreenPoint(target.Position));
    }

    private void Place(HintTarget marker, Vector3 screenPoint)
    {
        if (screenPoint.Z <= 0f)
            return;

        var onScreen = Vector2.Clamp(screenPoint.AsVector2(), Vector2.Zero, Interface.ScreenSize);
        marker.Transform.Position = new Vector3(onScreen, 0f);
        var beyond = screenPoint.AsVector2() - onScreen;
        if (beyond == Vector2.Zero)
        {
            marker.SetAsInScreen();
            return;
        }

        marker.SetAsOutScreen();
        marker.OutOfScreenArrowRT.Transform.Rotation = Quaternion.CreateFromAxisAngle(
            Vector3.UnitZ,
            MathF.Atan2(-beyond.X, beyond.Y)
        );
    }

    private void FadeTo(float alpha) => Require<UiGroup>().FadeTo(alpha, FadeTime);
}
