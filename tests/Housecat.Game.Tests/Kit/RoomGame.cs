using Housecat.Content.Kit.Rooms;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Tests.Kit;

/// <summary>
/// The cat in a room of 6 by 6 metres, raised off the stage so that only the room's own floor holds it.
/// </summary>
internal sealed class RoomGame : CatGame
{
    private static readonly Vector3 Corner = new(10, 2, 10);

    public RoomGame(Action<Room> furnish)
        : base(scene => Build(scene, furnish)) => Player.StandAt(At(3, 0, 3));

    public static Vector3 At(float x, float y, float z) => Corner + new Vector3(x, y, z);

    /// <summary>Above the room's floor.</summary>
    public static float HeightOf(Vector3 point) => point.Y - Corner.Y;

    public SceneObject Named(string name) => Scene.FindNamed(name)!;

    private static void Build(Scene scene, Action<Room> furnish)
    {
        var house = new Building("House", Daylight.Homely());
        furnish(house.Room("Parlour", 6, 6, RoomStyle.Parlour, Corner));
        scene.Spawn(house.Build());
    }
}
