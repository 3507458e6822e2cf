using Housecat.Content.Characters.Minds;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using static Housecat.Content.Characters.Mechanic.MechanicSpot;

namespace Housecat.Content.Characters.Mechanic;

/// <summary>The objects that mark the mechanic's round in a scene.</summary>
internal sealed class MechanicPlaces : Beat
{
    /// <summary>Far enough that he faces the right way from anywhere on his spot.</summary>
    private static readonly Vector3 Ahead = new(0, 1, 3);

    public MechanicPlaces(MechanicRound round)
        : base("Mechanic's places", round.Floor)
    {
        Car = Mark(round.Car, AtCar);
        Wreck = Mark(round.Wreck, AtWreck);
        Posters = Mark(round.Posters, AtPosters);
        Crate = Mark(round.Crate, AtCrate);
        Bench = Mark(round.Bench, AtBench);
        Tablet = Mark(round.Stool, AtStool);
        Seat = Point("Seat", round.Stool, Vector3.Back * MechanicClips.SeatDistance);
        LeftWrist = Point("Left wrist", round.Bench, MechanicClips.Nail + new Vector3(-0.13f, 0.06f, -0.12f));
        LeftWrist.Rotation = round.Bench.Rotation * Quaternion.Euler(-85, 45, 0);
    }

    // What he faces at each station.
    public Transform Car { get; }

    public Transform Wreck { get; }

    public Transform Posters { get; }

    public Transform Crate { get; }

    public Transform Bench { get; }

    public Transform Tablet { get; }

    public Transform Seat { get; }

    /// <summary>While that hand holds the nail.</summary>
    public Transform LeftWrist { get; }

    private Transform Mark(Station station, MechanicSpot spot)
    {
        station.Mark(spot, Root);
        return Point($"Seen {spot}", station, Ahead);
    }

    private Transform Point(string name, Station station, Vector3 offset)
    {
        var point = Point(name, station.At + station.Rotation * offset);
        point.Rotation = station.Rotation;
        return point;
    }
}
