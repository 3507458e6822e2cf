/*
 * Makes two eyes light up and track the cat's head while its watch is in one particular area. The
 * area callback starts and stops everything: it sets _isWatching, fades the glow, and on leaving
 * also turns the eyes back. In between, OnFrame aims them. The eyes are turned by OnFrame while
 * watching and by tweens after it, never by both.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Cat;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Trophies;

/// <summary>A trophy whose eyes glow and follow the cat while it is near.</summary>
public sealed class WolfHeadLogic : AreaListener
{
    private const float FadeTime = 1f;
    private const float LockOnSpeed = 2f;

    private static readonly ShaderProperty Glow = "_EmissionColor";

    internal Transform _eyeL;
    internal Transform _eyeR;
    internal Material _eyeMat;
    internal DistanceCheckArea _distanceCheckArea;
    internal Colour _eyesColor;

    private Locomotion? _locomotion;
    private Quaternion _defaultRotation;
    private Sequence? _eyesAnim;
    private float _lerpValue;
    private bool _isWatching;

    public void Construct(Locomotion? locomotion) => _locomotion = locomotion;

    protected override void OnStart()
    {
        // A world rotation, read from the left eye and used as the rest pose of both, so the two
        // should rest alike.
        _defaultRotation = _eyeL.Rotation;
        _eyeMat.SetColour(Glow, Colour.Black);
    }

    protected override void OnFrame()
    {
        if (!_isWatching || _locomotion is null)
            return;
        // Always blends from the rest pose, not from the last frame's, so the share has to grow:
        // at 2 a second it reaches 1 after half a second, and from then on the eyes are locked to
        // the head.
        _lerpValue = Scalar.Clamp01(_lerpValue + LockOnSpeed * Time.DeltaTime);
        foreach (var eye in (ReadOnlySpan<Transform>)[_eyeL, _eyeR])
            eye.Rotation = Quaternion.SlerpClamped(
                _defaultRotation,
                Quaternion.LookRotation(_locomotion.Rig.Head.Position - eye.Position),
                _lerpValue
            );
    }

    protected override void OnAgentInAreaChange(DistanceCheckAgent agent, DistanceCheckArea area, bool entered)
    {
        if (area != _distanceCheckArea || !Carries(agent, SurfaceType.CatWatch))
            return;
        (_isWatching, _lerpValue) = (entered, 0f);
        // A return turn still running would fight OnFrame over the eyes if the cat came back
        // within a second.
        _eyesAnim?.Kill();
        _eyesAnim = Tweens
            .Sequence()
            .Append(Tweens.ToColour(_eyeMat, Glow, entered ? _eyesColor : Colour.Black, FadeTime))
            .For(this);
        // Joined, so the turn home and the fade to black run together.
        if (!entered)
            _eyesAnim
                .Join(_eyeL.TweenRotation(_defaultRotation, FadeTime))
                .Join(_eyeR.TweenRotation(_defaultRotation, FadeTime));
    }
}
