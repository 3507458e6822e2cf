using Housecat.Engine.Audio;
using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Lights;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Claws;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Kit.Rooms;

/// <summary>
/// The rooms of a location under one light. Add and furnish them, then <c>scene.Spawn(building.Build())</c>.
/// </summary>
public sealed class Building(string name, Lighting lighting)
{
    /// <summary>Metres. The ceiling of a duct or a cubby must not cut off the shadows of the rooms beside it.</summary>
    private const float LowestStorey = 2;

    private readonly List<Room> _rooms = [];

    private readonly List<(Room First, Room Second, Bounds Hole)> _openings = [];

    /// <summary>
    /// Metres of detail that things lose 5 m from the eye, more the further off, and a third of it from 2 m on. Only
    /// worth its making where rooms are full or views are long.
    /// </summary>
    public float? FarDetail { get; init; }

    /// <summary>
    /// Darkens the ground round the foot of whatever stands on it: for places with deep shade, and things far apart.
    /// </summary>
    public bool ShadesGround { get; init; }

    /// <summary>
    /// Draws other rooms only through doorways and stairwells. Leave it off if a clear window or a bare opening joins
    /// any.
    /// </summary>
    public bool HidesUnseenRooms { get; init; }

    /// <summary>
    /// Metres. Rooms that can be hidden are merged in tiles of up to this size; smaller ones cull better but take more
    /// draws.
    /// </summary>
    public float LargestTile { get; init; } = 3.3f;

    /// <summary>
    /// Triangles of one material below which a room's are drawn in one go. It saves draws where long views take in many
    /// tiles at once.
    /// </summary>
    public int WorthTiling { get; init; }

    /// <summary>Of a picture that many loose props share. Those at rest in one place are then drawn together.</summary>
    public Material? Print { get; init; }

    public SceneObject SceneObject { get; } = new(name);

    internal Vector3 LightDirection => lighting.Direction;

    /// <param name="corner">Where the south-west corner of its floor is.</param>
    public Room Room(
        string name,
        float width,
        float depth,
        RoomStyle style,
        Vector3 corner = default,
        float height = Kit.Rooms.Room.UsualHeight
    )
    {
        _rooms.Add(new Room(this, name, corner, new Vector3(width, height, depth), style));
        return _rooms[^1];
    }

    /// <summary>Raises the walls, lays the floors, and merges what is fixed in each room into a few meshes.</summary>
    public SceneObject Build()
    {
        Ways.MarkAll(_openings);
        foreach (var room in _rooms)
            room.Build();
        foreach (var storey in _rooms.GroupBy(room => MathF.Round(room.Corner.Y, 3)))
            LayFloor([.. storey], storey.Key);

        BatchedProps.Enrol(SceneObject, Print);
        if (FarDetail is { } detail)
            MakeFarShapes(detail);
        lighting.Ceilings =
        [
            .. _rooms
                .Where(room => room.Style.Ceiling is not null && room.Height >= LowestStorey)
                .Select(room => room.Corner.Y + room.Height)
                .Distinct()
                .Order(),
        ];
        SceneObject.Add(lighting);
        AddEchoes();
        if (HidesUnseenRooms)
            AddOcclusion();
        return SceneObject;
    }

    internal bool HasRoomIn(Bounds place) => _rooms.Exists(room => room.Inside.Intersects(place));

    internal void Join(Room first, Room second, Bounds hole) => _openings.Add((first, second, hole));

    private void MakeFarShapes(float detail)
    {
        // Those of a few triangles gain nothing, and leaves that are cut out of a picture are as coarse as can be.
        const int FewIndices = 180;
        var meshes = SceneObject
            .GetAllInChildren<MeshRenderer>(includeInactive: true)
            .Where(renderer => renderer.Mesh is { IndexCount: > FewIndices, HasFarShapes: false })
            .Where(renderer => !renderer.SharedMaterials.Any(material => material.HasKeyword("_ALPHATEST_ON")))
            .Where(renderer => renderer.SceneObject.Name != nameof(ContactShade))
            .Select(renderer => renderer.Mesh!)
            .Distinct()
            .ToArray();

        // They take over at 2, 5, 10 and 20 m.
        var longest = _rooms.Max(room => room.Footprint.Size.Length());
        var count =
            longest > 20 ? Mesh.MostFarShapes
            : longest > 10 ? 3
            : 2;
        Parallel.ForEach(meshes, mesh => mesh.MakeFarShapes(detail, count));
    }

    private void AddEchoes()
    {
        var echoes = SceneObject.Add<RoomEchoes>();
        foreach (var room in _rooms)
        {
            // Doorways belong to both.
            var inside = room.Inside;
            inside.Expand(Kit.Rooms.Room.Between);
            echoes.Add(inside, RoomAcoustics.EchoOf(room));
        }
    }

    private void AddOcclusion()
    {
        var occlusion = SceneObject.Add<Occlusion>();
        foreach (var room in _rooms)
            occlusion.AddRoom(room.Inside, isOpenToSky: room.Style.Ceiling is null);
        var covers = SceneObject.GetAllInChildren<OpeningCover>(includeInactive: true);
        foreach (var (first, second, hole) in _openings)
            occlusion.AddOpening(
                _rooms.IndexOf(first),
                _rooms.IndexOf(second),
                hole,
                Array.Find(covers, cover => hole.Contains(cover.Centre))
            );
    }

    /// <summary>One welded mesh, because things that slide catch on the seam between two colliders.</summary>
    private void LayFloor(Room[] rooms, float level)
    {
        var holes = rooms.SelectMany(room => room.FloorHoles).ToList();
        var builder = new MeshBuilder();
        var corners = new Dictionary<Vector2, int>();
        foreach (var cell in Lattice.Cells([.. rooms.Select(room => room.Footprint), .. holes]))
        {
            if (
                rooms.Any(room => room.Footprint.Contains(cell.Centre))
                && !holes.Exists(hole => hole.Contains(cell.Centre))
            )
                builder.AddQuad(
                    Corner(cell.Min),
                    Corner(cell.Min.WithY(cell.Max.Y)),
                    Corner(cell.Max),
                    Corner(cell.Min.WithX(cell.Max.X))
                );
        }

        var floor = new SceneObject("Floor", SceneObject);
        floor.Add(new MeshCollider { Mesh = builder.ToMesh("Floor") });
        floor.Add(new SurfaceMarker { SurfaceType = SurfaceType.Ground, SurfaceMaterial = rooms[0].Style.Underfoot });
        floor.Add<ClawDrawableMarker>();
        var materials = floor.Add<MixedFloor>();
        foreach (var room in rooms)
            materials.Add(room.Footprint, room.Style.Underfoot);

        int Corner(Vector2 point)
        {
            var millimetres = Vector2.Round(point * 1000);
            return corners.TryGetValue(millimetres, out var index)
                ? index
                : corners[millimetres] = builder.AddVertex(point.ToXZ(level), Vector3.Up);
        }
    }
}
