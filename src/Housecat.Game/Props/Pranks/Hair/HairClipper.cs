using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Props.Pranks.Shocks;
using Housecat.Toolkit.Painting;

namespace Housecat.Game.Props.Pranks.Hair;

/// <summary>Shortens hair while it is squeezed: the closer to the head, the shorter.</summary>
public sealed class HairClipper : ElectricTool
{
    /// <summary>Runs whenever it is held.</summary>
    internal bool _isAutomatic;

    /// <summary>Metres from the head at which it leaves the hair at full length.</summary>
    [SetByContent]
    internal float _distance = 0.1f;
    internal float _distanceToBald;

    /// <summary>The shortest that it cuts, as a share of full length.</summary>
    [SetByContent]
    internal float _targetHairLength = 0.1f;

    internal WorldspacePainter _brush;

    /// <summary>Sweeps to and fro between the other two.</summary>
    internal Transform _cutPoint;
    internal Transform _cutPointStart;
    internal Transform _cutPointEnd;

    /// <summary>Sweeps a second.</summary>
    [SetByContent]
    internal float _cutSpeed = 1;
    internal Collider[] _razorColliders = [];
    internal ParticleSystem _particles;

    /// <summary>The least change of the hair's progress in a frame that counts as cutting.</summary>
    [SetByContent]
    internal float _cutThresold = 0.001f;
    internal float _cutSoundVolume = 0.5f;

    /// <summary>Seconds by which the clippings and their sound outlast the cutting.</summary>
    internal float _cutStopTime = 0.5f;

    private HairGrowRotation? _lastHair;
    private float _lastProgress;
    private float? _cutStopsAt;

    protected override void OnFrame()
    {
        var isRunning = _surfaceMarker.IsGrabbed && (_isAutomatic || IsSqueezed);
        if (isRunning)
            Hum(Sounds.TrimmerIdleLoop, Transform);
        else
            StopHum();

        if (isRunning && Cut() is { } hair)
            ShowCutting(hair);
        else if (Time.Now >= _cutStopsAt)
            CutStop();
    }

    /// <summary>Returns the hair that is getting shorter, if any is.</summary>
    private HairGrowRotation? Cut()
    {
        var sweep = Scalar.PingPong(Time.Now * _cutSpeed, 1);
        _cutPoint.LocalPosition = Vector3.Lerp(_cutPointStart.LocalPosition, _cutPointEnd.LocalPosition, sweep);
        if (
            Zone.NearestTo(_cutPoint.Position) is not var (collider, point)
            || collider.GetInParent<ActorAI>()?.GetModule<HairGrowRotation>() is not { } hair
        )
            return null;

        hair.HairBunBreaker?.TryToBreak(point);
        var length = LengthLeftAt(Vector3.Distance(point, _cutPoint.Position));
        (_brush.Color, _brush.PaintAtGreaterThan) = (new Colour(length, length, length, 1), length);
        _brush.Draw(hair.PaintableContainer, point);

        var progress = hair.PaintableContainer.GetPaintableProgress(PaintableCategory.Hair);
        if (hair != _lastHair)
        {
            (_lastHair, _lastProgress) = (hair, progress);
            TryIgnoreEars(hair);
        }
        var isCutting = MathF.Abs(progress - _lastProgress) >= _cutThresold;
        _lastProgress = progress;
        return isCutting ? hair : null;
    }

    private float LengthLeftAt(float gap) =>
        MathF.Max(Scalar.Clamp01((gap < _distanceToBald ? _targetHairLength : gap) / _distance), _targetHairLength);

    private void TryIgnoreEars(HairGrowRotation hair)
    {
        if (hair.EarsCollider is not { } ears)
            return;
        foreach (var razor in _razorColliders)
            Physics.IgnoreCollision(ears, razor);
    }

    private void ShowCutting(HairGrowRotation hair)
    {
        if (!_particles.IsEmitting)
        {
            _particles.Require<ParticleRenderer>().Material.Colour = hair.CuttedHairColor;
            _particles.Play();
        }
        PlayWorkSound(Sounds.TrimmerAttackLoop, Transform, _cutSoundVolume);
        _cutStopsAt = Time.Now + _cutStopTime;
    }

    private void CutStop()
    {
        _cutStopsAt = null;
        _particles.Stop();
        StopWorkSound();
    }
}
