/*
 * Sets the tea table and stool, then puts three people in the street. Furnish must run before
 * Spawn, because Spawn needs the stool it returns, and both take the tea man's place from the same
 * station.
 */
using Housecat.Content.Characters.Minds;
using Housecat.Content.Characters.People;
using Housecat.Content.Characters.StreetPeople;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Rooms;
using Housecat.Content.Props;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Mowers;

namespace Housecat.Content.Locations.Outside;

/// <summary>The smoker outside the butcher's, the girl by the pillar box, and the tea man at his table.</summary>
internal static class StreetFolk
{
    // In the street's own space.
    private static readonly Station Smoker = new(new(12.7f, 0, 0.5f), Yaw: 340);
    private static readonly Station Girl = new(new(7, 0, 6), Yaw: 150);
    private static readonly Station Teaman = new(new(16, 0, 6.2f), Yaw: 215);

    /// <summary>Returns the tea man's stool.</summary>
    public static Prop Furnish(Room street)
    {
        var table = street.Place(Tables.Pedestal(), (15.15f, 6.4f)).Top;
        table.Put(Crockery.Teapot(), x: 0.05f, z: 0.08f);
        table.Put(Pantry.Cookie(), x: -0.08f, z: -0.14f);
        return street.Place(TeamanActor.Stool(), Teaman.At);
    }

    public static void Spawn(Scene scene, Room street, Prop stool)
    {
        HumanBody[] people =
        [
            SmokerActor.Spawn(scene, InWorld(Smoker)),
            GirlActor.Spawn(scene, InWorld(Girl)),
            TeamanActor.Spawn(scene, InWorld(Teaman), stool),
        ];
        // Inactive blades are looked for too, so a mower that is switched off now still counts
        // later. The blades must be in the scene before this runs.
        foreach (var person in people)
            person.FallsUnder(scene.FindAll<LawnmoverBlades>(includeInactive: true));

        // Actors are spawned into the scene rather than the room, so the street's corner is added.
        // The yaw stays as it is.
        Station InWorld(Station spot) => spot with { At = spot.At + street.Corner };
    }
}
