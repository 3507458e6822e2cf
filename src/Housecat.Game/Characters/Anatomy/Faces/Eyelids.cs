using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Characters.Anatomy.Faces;

/// <summary>
/// Turns the lids round the eyes: as far open as the mood has them, along with the gaze, and shut for a blink.
/// </summary>
public sealed class Eyelids : Behaviour
{
    // How much of the gaze's rise and fall each lid follows.
    private const float UpperShare = 0.75f;
    private const float LowerShare = 0.35f;

    internal BlendshapeAnimator _face;
    internal (Transform Ball, Transform Upper, Transform Lower)[] _eyes = [];
    internal string _blinkShape = "Blink";
    internal LidPose _rest;
    internal LidPose _shut;
    internal (string Shape, LidPose Lids)[] _moods = [];

    // The gaze moves the eyes after the late hooks.
    protected override void OnBeforeRender()
    {
        var mood = _rest;
        foreach (var (shape, lids) in _moods)
            mood += (lids - _rest) * _face.GetBlendShape(shape);

        var blink = _face.GetBlendShape(_blinkShape);
        foreach (var (ball, upper, lower) in _eyes)
        {
            var gaze = MathF.Asin(Scalar.Clamp((ball.LocalRotation * Vector3.Forward).Y, -1, 1)) * Scalar.RadToDeg;
            var lids = mood + new LidPose(gaze * UpperShare, gaze * LowerShare, 0);
            lids += (_shut - lids) * blink;
            var slant = Quaternion.Euler(0, 0, lids.Slant * MathF.Sign(ball.LocalPosition.X));
            upper.LocalRotation = slant * Quaternion.Euler(-lids.Upper, 0, 0);
            lower.LocalRotation = Quaternion.Euler(-MathF.Min(lids.Lower, lids.Upper), 0, 0);
        }
    }
}
