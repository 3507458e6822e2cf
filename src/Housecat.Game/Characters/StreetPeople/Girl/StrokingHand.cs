using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Sound;

namespace Housecat.Game.Characters.StreetPeople.Girl;

/// <summary>Brings the girl's hand to a cat that is within reach, and strokes its head until it purrs.</summary>
public sealed class StrokingHand : ActorModule
{
    /// <summary>Metres from the cat's eyes to her wrist.</summary>
    private const float Closeness = 0.17f;

    // Degrees above the cat's nose between which her hand passes over its head.
    private const float Brow = 12f;
    private const float Neck = 100f;

    /// <summary>Radians a second.</summary>
    private const float StrokeRate = 4.5f;

    /// <summary>Per second.</summary>
    private const float ReachRate = 2.5f;

    /// <summary>Metres beyond the wrist's reach at which the fingers still get to the cat.</summary>
    private const float Fingers = 0.2f;

    /// <summary>From shoulder to hand.</summary>
    internal ChainSolver _arm;

    private Locomotion _cat;
    private AudioEventSystem _audio;
    private Transform _palm;
    private float _length;
    private bool _isPurring;

    /// <summary>Whether she wants to.</summary>
    public bool IsOffered { get; set; }

    /// <summary>Whether her hand is on the cat.</summary>
    public bool IsOnCat => _arm.Weight > 0.5f;

    public void Construct(Locomotion cat, AudioEventSystem audio) => (_cat, _audio) = (cat, audio);

    protected override void OnWake()
    {
        _arm.Target = _palm = new SceneObject("Stroking hand", SceneObject).Transform;
        for (var i = 1; i < _arm.Bones.Length; i++)
            _length += Vector3.Distance(_arm.Bones[i - 1].Position, _arm.Bones[i].Position);
    }

    protected override void OnLateFrame()
    {
        var head = _cat.Rig.Head;
        var forward = head.Forward.WithY(0f).Normalized;
        var stroke = (1f + MathF.Sin(Time.Now * StrokeRate)) / 2f;
        var (up, ahead) = MathF.SinCos(Scalar.Lerp(Brow, Neck, stroke) * Scalar.DegToRad);
        _palm.Position = head.Position + (Vector3.Up * up + forward * ahead) * Closeness;

        var isWithinReach = Vector3.Distance(_arm.Bones[0].Position, head.Position) < _length + Closeness + Fingers;
        _arm.Weight = Scalar.MoveTowards(_arm.Weight, IsOffered && isWithinReach ? 1f : 0f, ReachRate * Time.DeltaTime);
        Purr(IsOnCat);
    }

    protected override void OnDisable() => Purr(false);

    private void Purr(bool isPurring)
    {
        if (_isPurring == isPurring)
            return;
        _isPurring = isPurring;
        if (isPurring)
            _audio.PlayPurring();
        else
            _audio.StopPurring();
    }
}
