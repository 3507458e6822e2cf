/*
 * Declares a story for the secret room with one scene point for each of three places on its map.
 * Each point finds its button by the type of the tag that TownMap puts there.
 */
using Housecat.Content.Kit.Stories;
using Housecat.Content.Tags;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Quests.ScenePoints;
using Housecat.Game.Quests.ScenePoints.Locks;

namespace Housecat.Content.Locations.SecretRoom;

/// <summary>The secret room has no tasks. It keeps the map's locks, which the other locations' stories open.</summary>
public sealed class SecretRoomStory
{
    public SecretRoomStory()
    {
        // Story is set by its initializer before this body runs, which MapPoint relies on.
        Garage = MapPoint<MapPointGarageTag>("Garage");
        Street = MapPoint<MapPointStreetTag>("Street");
        Butcher = MapPoint<MapPointButcherTag>("Butcher");
    }

    public Story Story { get; } = new(SceneType.SecretRoomScene);
    public ScenePoint Garage { get; }
    public ScenePoint Street { get; }
    public ScenePoint Butcher { get; }

    private ScenePointChangeMapPointState MapPoint<TTag>(string place) =>
        Story.Point($"{place} on the map", new ScenePointChangeMapPointState { _objectTags = [typeof(TTag)] });
}
