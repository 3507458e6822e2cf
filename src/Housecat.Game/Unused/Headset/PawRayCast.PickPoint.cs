/*
 * Shows where the ray lands. MovePickPoint brings the dot up and eases it towards the hit,
 * HidePickPoint shrinks it away, and DrawLine ends the line at the dot, so it should come after
 * them to match the frame. ShowPress moves only the dot's child, while growth scales the parent,
 * so the two tweens can overlap without disturbing each other.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;

namespace Housecat.Game.Unused.Headset;

// The dot at the end of the ray. It runs on unscaled time, since it is used on the pause menu.
public sealed partial class PawRayCast
{
    private const float Step = 1f / 72f;
    private const float GrowSeconds = 0.2f;
    private const float PressDepth = -0.02f;
    private const float PressSeconds = 0.05f;
    private const float SpringBackSeconds = 0.1f;
    private const float EffectLingerSeconds = 0.1f;
    private const float EffectOffset = 0.01f;

    /// <summary>Its first child is what is seen.</summary>
    internal Transform _pickPoint;

    internal Transform _startLinePoint;
    internal Transform _endLinePoint;
    internal Func<SceneObject>? _touchVFXPrefab;
    internal float _pickPointSpeed = 20f;

    private LineRenderer _line;
    private (Vector3 Position, Quaternion Rotation, Vector3 Scale) _visualAtRest;
    private SceneObject? _touchEffect;
    private Tween? _growth;
    private Tween? _touchSequence;

    public bool IsPickPointActive { get; private set; }

    private Transform Visual => _pickPoint.Children[0];

    protected override void OnStart()
    {
        _line = Require<LineRenderer>();
        // Two points are set up here because DrawLine writes to them by index.
        _line.Points = [default, default];
        _visualAtRest = (Visual.LocalPosition, Visual.LocalRotation, Visual.LocalScale);
        _pickPoint.LocalScale = Vector3.Zero;
    }

    private void DrawLine()
    {
        // With no dot both ends fall on the start point, which leaves a line of no length.
        _endLinePoint.Position = (IsPickPointActive ? _pickPoint : _startLinePoint).Position;
        (_line.Points[0], _line.Points[1]) = (_startLinePoint.Position, _endLinePoint.Position);
    }

    private void MovePickPoint(in RaycastHit hit)
    {
        if (!IsPickPointActive)
        {
            // A dot that was hidden starts at the new hit, so it doesn't glide over from where it
            // was last seen.
            _pickPoint.Position = hit.Point;
            _pickPoint.LocalScale = Vector3.Zero;
            Grow(isShown: true);
        }

        // Each call closes 20 / 72, about 0.28, of the remaining gap, and the fixed step keeps
        // that share the same when game time stands still.
        var share = _pickPointSpeed * Step;
        _pickPoint.SetPose(
            Vector3.LerpClamped(_pickPoint.Position, hit.Point, share),
            Quaternion.SlerpClamped(_pickPoint.Rotation, Quaternion.LookRotation(hit.Normal), share)
        );
    }

    private void HidePickPoint()
    {
        if (IsPickPointActive)
            Grow(isShown: false);
    }

    private void Grow(bool isShown)
    {
        // Changes before the tween ends, so a dot that is still shrinking already counts as hidden
        // and a new hit makes it grow again.
        IsPickPointActive = isShown;
        _growth?.Kill();
        _growth = _pickPoint.TweenScale(isShown ? Vector3.One : Vector3.Zero, GrowSeconds).Unscaled();
    }

    private void ShowPress()
    {
        // Killing the sequence also cancels its pending RemoveEffect, so an effect from the last
        // press stays, is not spawned twice, and is removed by the new sequence.
        _touchSequence?.Kill();
        if (_touchEffect is null && IsPickPointActive && _touchVFXPrefab is not null)
        {
            _touchEffect = Scene.Spawn(
                _touchVFXPrefab(),
                Visual.Position + Vector3.Back * EffectOffset,
                _pickPoint.Rotation
            );
            _touchEffect.Get<ParticleSystem>()?.Play();
        }

        (Visual.LocalPosition, Visual.LocalRotation, Visual.LocalScale) = _visualAtRest;
        // Starts from the rest pose, as a killed press may have left the dot partway in. The
        // pressed flag falls after 0.05 + 0.1 = 0.15 s, and the effect goes 0.1 s later.
        _touchSequence = Tweens
            .Sequence()
            .Append(Visual.TweenLocalZ(PressDepth, PressSeconds))
            .Append(Visual.TweenLocalZ(_visualAtRest.Position.Z, SpringBackSeconds))
            .AppendCallback(() => WasPressedThisFrame = false)
            .AppendInterval(EffectLingerSeconds)
            .AppendCallback(RemoveEffect)
            .Unscaled()
            .For(this);
    }

    private void RemoveEffect()
    {
        _touchEffect?.Destroy();
        // Cleared so that the next press can spawn a new effect.
        _touchEffect = null;
    }
}
