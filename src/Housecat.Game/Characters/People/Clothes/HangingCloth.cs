using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Ragdolls;

namespace Housecat.Game.Characters.People.Clothes;

/// <summary>
/// An apron, a skirt or the tails of a coat, whose skin is tied to the knots of a net. It hangs from the waist by its
/// own weight, and lies over whoever has fallen. A coat that is closed bends with the legs for as long as its wearer is
/// on them, and a skirt while she sits.
/// </summary>
public sealed partial class HangingCloth : Behaviour
{
    /// <summary>
    /// The share of the way to its cut shape that the cloth goes in a frame, so that it unfolds when it was turned up.
    /// </summary>
    private const float Starch = 0.03f;

    /// <summary>
    /// The same for an apron that knees have thrown up. It would else lie on the belly for as long as its wearer
    /// stands.
    /// </summary>
    private const float ShakenOut = 0.15f;

    /// <summary>Metres by which the hem of such an apron is too high.</summary>
    private const float ThrownUp = 0.25f;

    /// <summary>The same for a skirt, which would fall in about the legs.</summary>
    private const float Petticoat = 0.08f;

    /// <summary>
    /// The same for a skirt whose wearer has fallen. One that tumbles off a seat would else keep it over her waist.
    /// </summary>
    private const float Tumble = 0.15f;

    /// <summary>In rows from the waist down, under the hips. The first row is sewn to the waist.</summary>
    internal Transform[] _knots = [];

    internal int _columns;

    /// <summary>The last column is joined to the first.</summary>
    internal bool _isClosed;

    /// <summary>For each knot, the bones that it bends with, and where it is from them at rest.</summary>
    internal (Transform Bone, Vector3 Place, float Weight)[][] _seams = [];

    /// <summary>
    /// For each knot of a skirt, how far from its place at rest it is worn by somebody who sits, before the bones bend
    /// it. Other garments have none.
    /// </summary>
    internal Vector3[] _lap = [];

    /// <summary>Bones of the legs, thighs first, with the leg's radius at either end.</summary>
    internal (Transform From, Transform To, float FromRadius, float ToRadius)[] _legs = [];

    /// <summary>An ellipsoid, from the hips.</summary>
    internal (Vector3 Centre, Vector3 Radii) _belly;

    /// <summary>Where it hangs as long as its wearer stands.</summary>
    internal Collider _shell;

    private (int From, int To, float Length, float Firmness)[] _threads = [];
    private ActorRagdoll _ragdoll;
    private Transform _hips;

    // In the space of the hips, so that no turn or jump of the wearer can whip the cloth about.
    private Vector3[] _now = [];
    private Vector3[] _before = [];
    private Quaternion[] _restTurns = [];
    private Vector3[] _cut = [];
    private Leg[] _legsNow = [];
    private bool _wasLoose;

    /// <summary>From 0 for somebody who stands to 1 for somebody who sits.</summary>
    private float _seated;

    /// <summary>Metres from where the hem is worn up to where it is, on the average.</summary>
    private float _rise;

    private bool IsSkirt => _lap.Length > 0;

    private int Rows => _knots.Length / _columns;

    public void Construct(ActorRagdoll ragdoll) => _ragdoll = ragdoll;

    protected override void OnWake()
    {
        _hips = _knots[0].Parent!;
        _now = Array.ConvertAll(_knots, knot => knot.LocalPosition);
        (_before, _cut) = ([.. _now], [.. _now]);
        _legsNow = Array.ConvertAll(_legs, leg => Seen(leg, _hips.InverseTransformPoint(leg.From.Position)));
        _restTurns = new Quaternion[_knots.Length];
        for (var i = 0; i < _knots.Length; i++)
            _restTurns[i] = TurnOf(i).Inverted;
        _threads = [.. Weave()];
    }

    protected override void OnPhysicsStep() => _shell.Enabled = !_ragdoll.IsFallen && !(IsSkirt && Seated() > 0f);

    protected override void OnBeforeRender()
    {
        if (Time.DeltaTime == 0f)
            return;

        _seated = IsSkirt ? Seated() : 0f;
        var firmness = Firmness();
        var isLoose = firmness < 1f;
        if (isLoose && !_wasLoose)
            _now.CopyTo(_before, 0);
        Tailor(firmness);
        if (isLoose)
            Drop();
        _wasLoose = isLoose;
        for (var i = 0; i < _knots.Length; i++)
            _knots[i].SetLocalPose(_now[i], TurnOf(i) * _restTurns[i]);
    }

    private IEnumerable<(int, int, float, float)> Weave()
    {
        (int Rows, int Columns, float Firmness)[] ways =
        [
            (0, 1, 1f),
            (1, 0, 1f),
            (1, 1, 0.5f),
            (1, -1, 0.5f),
            (0, 2, 0.3f),
            (2, 0, 0.3f),
        ];
        for (var from = 0; from < _knots.Length; from++)
        {
            foreach (var (down, right, firmness) in ways)
            {
                var (row, column) = (from / _columns + down, from % _columns + right);
                if (row >= Rows || (!_isClosed && (column < 0 || column >= _columns)))
                    continue;
                var to = row * _columns + (column + _columns) % _columns;
                yield return (from, to, Vector3.Distance(_now[from], _now[to]), firmness);
            }
        }
    }

    /// <summary>
    /// Whoever sits has the feet before the hips. Whoever squats to strike or to lift something has them below.
    /// Somebody who slumps off a seat no longer has, but her thighs still hold up the lap.
    /// </summary>
    private float Seated()
    {
        const float Squatting = 0.42f;
        const float Sitting = 0.62f;
        var lower = _ragdoll.IsFallen ? 0 : 2;
        var reach = MathF.Min(Reach(_legs[0].From, _legs[lower].To), Reach(_legs[1].From, _legs[lower + 1].To));
        return Scalar.SmoothStep(0f, 1f, Scalar.InverseLerp(Squatting, Sitting, reach));

        float Reach(Transform hip, Transform end) =>
            (_hips.InverseTransformPoint(end.Position) - _hips.InverseTransformPoint(hip.Position)).Normalized.Z;
    }

    /// <summary>The share of the way to where it is worn that the cloth goes in a frame.</summary>
    private float Firmness()
    {
        if (_ragdoll.IsFallen)
            return IsSkirt ? Tumble : Starch;
        if (!_isClosed)
            return float.Lerp(Starch, ShakenOut, Scalar.Clamp01(_rise / ThrownUp));
        return IsSkirt ? float.Lerp(Petticoat, 1f, Scalar.Clamp01(3f * _seated)) : 1f;
    }

    /// <summary>Puts the first row where the bones take it. The others are drawn there.</summary>
    private void Tailor(float firmness)
    {
        var toHips = _hips.WorldToLocal;
        var isBell = IsSkirt && _seated == 0f && !_ragdoll.IsFallen;
        _rise = 0f;
        for (var i = 0; i < _knots.Length; i++)
        {
            var way = (isBell && i >= _columns ? _cut[i] : toHips.MultiplyPoint(Worn(i))) - _now[i];
            if (i >= _knots.Length - _columns)
                _rise -= way.Y / _columns;
            if (i >= _columns)
                way *= firmness;
            (_now[i], _before[i]) = (_now[i] + way, _before[i] + way);
        }
    }

    private Vector3 Worn(int knot)
    {
        var place = Vector3.Zero;
        var moved = IsSkirt && knot >= _columns ? _lap[knot] * _seated : Vector3.Zero;
        foreach (var (bone, offset, weight) in _seams[knot])
            place += weight * bone.TransformPoint(offset + moved);
        return place;
    }

    private Quaternion TurnOf(int knot)
    {
        var (row, column) = (knot / _columns, knot % _columns);
        var (left, right) = _isClosed
            ? ((column + _columns - 1) % _columns, (column + 1) % _columns)
            : (Math.Max(column - 1, 0), Math.Min(column + 1, _columns - 1));
        var across = _now[row * _columns + right] - _now[row * _columns + left];
        var down =
            _now[Math.Min(row + 1, Rows - 1) * _columns + column] - _now[Math.Max(row - 1, 0) * _columns + column];
        return Quaternion.LookRotation(Vector3.Cross(down, across), down);
    }
}
