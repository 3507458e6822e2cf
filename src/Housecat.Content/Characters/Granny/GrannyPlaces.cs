/*
 * Turns the plain positions of a round into scene objects, all made in the constructor. Some are
 * marked as points to walk to, some carry tags, and others are kept as properties for the actions
 * to use.
 */
using Housecat.Content.Characters.Minds;
using Housecat.Content.Tags;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Granny.Television;
using Housecat.Game.World.Presence;
using static Housecat.Game.Characters.Anatomy.Navigation.HouseLocationPoints;

namespace Housecat.Content.Characters.Granny;

/// <summary>The objects that mark Granny's round in a scene.</summary>
internal sealed class GrannyPlaces : Beat
{
    public GrannyPlaces(GrannyRound round)
        : base("Granny's places", round.Floor)
    {
        Round = round;

        round.Sofa.Mark(AtTV, Root).SceneObject.Add<TVNearSofaPointTag>();
        round.Window.Mark(AtWindow, Root);
        round.Shelf.Mark(AtShelf, Root);
        Entrance = round.Entrance.Mark(AtEntrance, Root);
        Kitchen = round.Kitchen.Mark(AtKitchen, Root);

        // The seat lies behind the spot where she stands, against the sofa's facing, by the
        // distance that her clips define, so that animation and scene agree.
        Point("Seat", round.Sofa.At - round.Sofa.Facing * GrannyClips.SeatDistance)
            .SceneObject.Add<TVOnSofaSitPointTag>();
        Point("Screen", round.Screen).SceneObject.Add<TVScreenTag>();
        WindowView = Point("Window view", round.WindowView);
        ShelfSights = [.. round.ShelfSights.Select(sight => Point("Shelf sight", sight))];

        // The box has no size of its own here; the scale of its transform gives it the table's
        // extent.
        var table = Point("Table", round.TableArea.Centre);
        table.LocalScale = round.TableArea.Size;
        Table = table.SceneObject.Add(new DistanceCheckArea { AreaFormType = AreaFormType.Box });
    }

    public GrannyRound Round { get; }
    public Transform Entrance { get; }
    public Transform Kitchen { get; }
    public Transform WindowView { get; }
    public Transform[] ShelfSights { get; }
    public DistanceCheckArea Table { get; }
}
