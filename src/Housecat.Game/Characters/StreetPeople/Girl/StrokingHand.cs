using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Sound;

namespace Housecat.Game.Characters.StreetPeople.Girl;

/// <summary>
/// Brings the girl's hand to a cat that is within reach, and strokes its head until it purrs. The hand comes from her
/// side and lies over the head: it may never pass the cat's eyes.
/// </summary>
public sealed class StrokingHand : ActorModule
{
    /// <summary>
    /// Metres from the cat's eyes to her wrist, towards her and up, as a stroke begins and as it ends.
    /// </summary>
    private static readonly Vector2 Brow = new(0.27f, 0.1f);
    private static readonly Vector2 Neck = new(0.13f, 0.145f);

    /// <summary>How much her fingers point up for each metre ahead.</summary>
    private const float Lift = 0.22f;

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
        var towardsHer = (_arm.Bones[0].Position - head.Position).WithY(0f).Normalized;
        var stroke = (1f + MathF.Sin(Time.Now * StrokeRate)) / 2f;
        var wrist = Vector2.Lerp(Brow, Neck, stroke);
        _palm.Position = head.Position + towardsHer * wrist.X + Vector3.Up * wrist.Y;
        _palm.Rotation = PalmDown((Vector3.Up * Lift - towardsHer).Normalized);

        var isWithinReach = Vector3.Distance(_arm.Bones[0].Position, head.Position) < _length + Brow.X + Fingers;
        _arm.Weight = Scalar.MoveTowards(_arm.Weight, IsOffered && isWithinReach ? 1f : 0f, ReachRate * Time.DeltaTime);
        Purr(IsOnCat);
    }

    protected override void OnDisable() => Purr(false);

    /// <summary>A hand at rest hangs down with its palm turned in, to the left.</summary>
    private static Quaternion PalmDown(Vector3 fingers)
    {
        var across = Vector3.Cross(fingers, Vector3.Up).Normalized;
        return Quaternion.LookRotation(across, -fingers);
    }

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
