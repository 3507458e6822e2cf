using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;

namespace Housecat.Game.Characters.People.Clothes;

// How the cloth falls, and what holds it up.
public sealed partial class HangingCloth
{
    /// <summary>The share of its speed that the cloth keeps in a frame.</summary>
    private const float Swing = 0.86f;

    /// <summary>Metres that a knot falls faster by in each frame.</summary>
    private const float Fall = 0.0012f;

    /// <summary>Metres that it moves in a frame, at most.</summary>
    private const float Fastest = 0.04f;

    /// <summary>Metres between the cloth and what it lies on.</summary>
    private const float Thickness = 0.012f;

    /// <summary>Metres below the hips at which a floor can still hold the cloth up.</summary>
    private const float Reach = 1.5f;

    /// <summary>Metres above the floor.</summary>
    private const float Ankle = 0.07f;

    /// <summary>Metres by which a knot that a leg got past is put back, in each round.</summary>
    private const float Back = 0.01f;

    private const int Rounds = 8;

    private void Drop()
    {
        var up = _hips.Rotation.Inverted * Vector3.Up;
        // What hangs from somebody who sits down passes the seat.
        var floor = _ragdoll.IsFallen ? FloorBelowHips() : FloorUnderFeet();
        for (var i = 0; i < _legs.Length; i++)
            _legsNow[i] = Seen(_legs[i], _legsNow[i].Rest);
        for (var i = _columns; i < _now.Length; i++)
        {
            var moved = Vector3.ClampMagnitude((_now[i] - _before[i]) * Swing - up * Fall, Fastest);
            (_before[i], _now[i]) = (_now[i], _now[i] + moved);
        }

        for (var round = 0; round < Rounds; round++)
        {
            foreach (var thread in _threads)
                Pull(thread);
            for (var i = _columns; i < _now.Length; i++)
            {
                var place = OffBelly(_now[i]);
                foreach (ref readonly var leg in _legsNow.AsSpan())
                    place = OffLeg(place, i, leg);
                _now[i] = place + up * MathF.Max(0f, floor + Thickness - Vector3.Dot(place, up));
            }
        }
    }

    private Leg Seen((Transform From, Transform To, float FromRadius, float ToRadius) leg, Vector3 rest)
    {
        var start = _hips.InverseTransformPoint(leg.From.Position);
        return new Leg(
            rest,
            start,
            _hips.InverseTransformPoint(leg.To.Position) - start,
            _hips.Rotation.Inverted * leg.From.Rotation,
            leg.FromRadius,
            leg.ToRadius
        );
    }

    private float FloorBelowHips() =>
        Physics.Raycast(_hips.Position, Vector3.Down, out var ground, Reach, GameLayers.Scenery, QueryTriggers.Ignore)
            ? ground.Point.Y - _hips.Position.Y
            : -Reach;

    private float FloorUnderFeet()
    {
        var lowest = float.PositiveInfinity;
        foreach (var leg in _legs)
            lowest = MathF.Min(lowest, leg.To.Position.Y);
        return lowest - Ankle - _hips.Position.Y;
    }

    private void Pull((int From, int To, float Length, float Firmness) thread)
    {
        var (from, to, length, firmness) = thread;
        var between = _now[to] - _now[from];
        var distance = between.Length();
        if (distance < 1e-5f)
            return;
        var pull = between * (firmness * (distance - length) / distance);
        if (from < _columns && to < _columns)
            return;
        if (from < _columns)
            _now[to] -= pull;
        else
            (_now[from], _now[to]) = (_now[from] + pull / 2f, _now[to] - pull / 2f);
    }

    private Vector3 OffBelly(Vector3 place)
    {
        var (from, radii) = (place - _belly.Centre, _belly.Radii + new Vector3(Thickness));
        var depth = (from / radii).Length();
        return depth is >= 1f or < 1e-4f ? place : _belly.Centre + from / depth;
    }

    /// <summary>Each knot knows its side of a leg, so that none which swings fast gets out through a coat.</summary>
    private Vector3 OffLeg(Vector3 place, int knot, in Leg leg)
    {
        var share = Vector3.InverseLerp(Vector3.Zero, leg.Along, place - leg.Start);
        var nearest = leg.Start + leg.Along * share;
        var radius = Thickness + float.Lerp(leg.FromRadius, leg.ToRadius, share);
        var away = place - nearest;
        var distance = away.Length();
        if (_isClosed && distance < 2f * radius)
        {
            var side = Vector3.Transform((_cut[knot] - leg.Rest).WithY(0f), leg.Turn);
            if (Vector3.Dot(away, side) < 0f)
                return place + side.Normalized * Back;
        }
        return distance >= radius || distance == 0f ? place : nearest + away * (radius / distance);
    }

    /// <param name="Rest">Where it began when the figure was built.</param>
    private readonly record struct Leg(
        Vector3 Rest,
        Vector3 Start,
        Vector3 Along,
        Quaternion Turn,
        float FromRadius,
        float ToRadius
    );
}
