using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Cameras;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Kit.Rooms;

/// <summary>
/// A box of floor, walls and ceiling. Places in it are metres east (x) and north (z) of its south-west corner.
/// </summary>
public sealed class Room
{
    public const float UsualHeight = 2.6f;

    /// <summary>From a room to the next, beside it or above it.</summary>
    public const float Between = Wall.Thickness * 2;

    private const float CatEyeHeight = 0.35f;
    private const float CatMiddle = 0.24f;

    private readonly Building _building;
    private readonly Wall[] _walls;
    private readonly List<Rect> _floorHoles = [];
    private readonly List<Rect> _ceilingHoles = [];
    private bool _isOpenGround;

    internal Room(Building building, string name, Vector3 corner, Vector3 size, RoomStyle style)
    {
        (_building, Corner, Style) = (building, corner, style);
        (Width, Height, Depth) = (size.X, size.Y, size.Z);
        SceneObject = new SceneObject(name, building.SceneObject);
        SceneObject.Transform.LocalPosition = corner;
        _walls = [.. Enum.GetValues<Side>().Select(side => new Wall(this, side))];
    }

    public SceneObject SceneObject { get; }

    /// <summary>In the world.</summary>
    public Vector3 Corner { get; }

    public float Width { get; }
    public float Height { get; }
    public float Depth { get; }
    public RoomStyle Style { get; }

    public Wall North => this[Side.North];
    public Wall East => this[Side.East];
    public Wall South => this[Side.South];
    public Wall West => this[Side.West];

    /// <summary>For stacks and rows; its origin is the room's.</summary>
    public Ledge Floor => new(SceneObject, Vector3.Zero, 0);

    internal Vector3 LightDirection => _building.LightDirection;

    /// <summary>The floor as far as the middle of the walls, in the world's x and z.</summary>
    internal Rect Footprint => InWorld(Lattice.Grown(Plan, Wall.Thickness));

    /// <summary>In the world, and clear of the door frames that reach in from the rooms around.</summary>
    internal Bounds Inside => Bounds.FromMinMax(Corner, Point(Width, Height, Depth));

    internal IEnumerable<Rect> FloorHoles => _floorHoles.Select(InWorld);

    /// <summary>In the room's own x and z.</summary>
    internal List<Rect> CeilingWells => _ceilingHoles;

    /// <inheritdoc cref="CeilingWells"/>
    internal List<Rect> FloorWells => _floorHoles;

    private Rect Plan => new(0, 0, Width, Depth);

    public Wall this[Side side] => _walls[(int)side];

    /// <summary>Unturned, a thing faces south; 90 turns it to face west.</summary>
    public Prop Place(Prop thing, (float X, float Z) at, float turn = 0) =>
        Place(thing, new Vector3(at.X, 0, at.Z), turn);

    public Prop Place(Prop thing, Vector3 at, float turn = 0) => thing.Under(SceneObject, at, turn);

    public Prop HangFromCeiling(Prop thing, (float X, float Z) at) => Place(thing, new Vector3(at.X, Height, at.Z));

    /// <summary>A point of the room, in the world.</summary>
    public Vector3 Point(float x, float y, float z) => Corner + new Vector3(x, y, z);

    /// <summary>Adds a room behind one wall, with its corner shifted that far along the wall from this one's.</summary>
    public Room Beside(
        Side side,
        string name,
        float width,
        float depth,
        RoomStyle style,
        float shift = 0,
        float? height = null
    )
    {
        Vector3 offset = side switch
        {
            Side.North => new(shift, 0, Depth + Between),
            Side.East => new(Width + Between, 0, shift),
            Side.South => new(shift, 0, -depth - Between),
            _ => new(-width - Between, 0, shift),
        };
        return _building.Room(name, width, depth, style, Corner + offset, height ?? Height);
    }

    public Room Above(
        string name,
        float width,
        float depth,
        RoomStyle style,
        (float X, float Z) shift = default,
        float height = UsualHeight
    ) => _building.Room(name, width, depth, style, Point(shift.X, Height + Between, shift.Z), height);

    /// <summary>
    /// Cuts a doorway through the wall that the two rooms share, at a place along this room's side of it.
    /// </summary>
    public Room DoorwayTo(Room other, float at, float width = Wall.DoorWidth, float height = Wall.DoorHeight)
    {
        var side = SideTowards(other);
        var shift = Corner - other.Corner;
        this[side].HalfDoorway(at, width, height);
        other[(Side)(((int)side + 2) % 4)].HalfDoorway(at + (this[side].RunsAlongX ? shift.X : shift.Z), width, height);
        var (foot, head) = (this[side].Point(at - width / 2), this[side].Point(at + width / 2, height, away: -Between));
        _building.Join(this, other, Bounds.Around(Corner + foot, Corner + head));
        return this;
    }

    /// <summary>
    /// Cuts a hole, given in this room's x and z, through its ceiling and the floor of the room above. Where nothing else
    /// leads there, it is for a flight of <see cref="Stairs"/> that rises to the north.
    /// </summary>
    public Room StairwellTo(Room above, Rect hole)
    {
        _ceilingHoles.Add(hole);
        above._floorHoles.Add(Moved(hole, Corner - above.Corner));
        _building.Join(
            this,
            above,
            Bounds.Around(Corner + hole.Min.ToXZ(Height), Corner + hole.Max.ToXZ(Height + Between))
        );
        return this;
    }

    /// <summary>Leaves out all four walls, so that the ground runs on into the next room's.</summary>
    public Room OpenGround()
    {
        Array.ForEach(_walls, wall => wall.Remove());
        _isOpenGround = true;
        return this;
    }

    /// <summary>Makes the whole room a place that tasks and characters know by name.</summary>
    public Room Zone(AreaZoneType zone)
    {
        Zone(zone, new Vector3(Width, Height, Depth) / 2, new Vector3(Width, Height, Depth) + new Vector3(Between));
        return this;
    }

    public DistanceCheckArea Zone(AreaZoneType zone, Vector3 centre, Vector3 size)
    {
        var volume = new SceneObject($"{zone} zone", SceneObject);
        (volume.Transform.LocalPosition, volume.Transform.LocalScale) = (centre, size);
        return volume.Add(
            new DistanceCheckArea
            {
                AreaFormType = AreaFormType.Box,
                AreaFunction = AreaFunction.GameZoneArea,
                AreaZoneType = zone,
            }
        );
    }

    /// <summary>A place to sit. It is so low that a cat which flies over it is not there.</summary>
    public DistanceCheckArea SeatZone(AreaZoneType zone, Vector3 seat, float width, float depth) =>
        Zone(zone, seat + Vector3.Up * CatMiddle, new(width, CatMiddle, depth));

    /// <summary>A place for screenshots, through the eyes of a cat on the floor.</summary>
    public Room View(string name, (float X, float Z) from, (float X, float Z) towards) =>
        View(name, new Vector3(from.X, CatEyeHeight, from.Z), new Vector3(towards.X, CatEyeHeight * 2, towards.Z));

    public Room View(string name, Vector3 from, Vector3 towards)
    {
        Viewpoint.Create($"{SceneObject.Name} {name}", Corner + from, Corner + towards, SceneObject);
        return this;
    }

    /// <summary>Whether a place outside this room, given as seen from it, is in another.</summary>
    internal bool IsBeside(Bounds place) => _building.HasRoomIn(new(Corner + place.Centre, place.Size));

    internal void Build()
    {
        var shell = new Model().Floating();
        foreach (var wall in _walls)
            wall.BuildInto(shell);
        shell.Add(
            Deck(_floorHoles, Style.Floor, shade: _isOpenGround ? 0 : 0.24f, isFloor: true),
            Matrix4x4.CreateRotationX(MathF.PI / 2)
        );
        if (Style.Ceiling is { } ceiling)
        {
            var overhead = Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateScale(1, -1, 1);
            shell.Add(
                Deck(_ceilingHoles, ceiling, shade: 0.14f, isFloor: false),
                overhead * Matrix4x4.CreateTranslation(0, Height, 0)
            );
        }

        var walls = Place(Prop.Named("Walls").Looks(shell).Fixed(Style.Underfoot), Vector3.Zero);
        walls.Renderer.CastsShadows = false;
        MergeInTiles();
    }

    /// <summary>
    /// A glimpse through a doorway should not cost the whole room, so rooms that can be hidden are merged in parts.
    /// </summary>
    private void MergeInTiles()
    {
        var tiles = _building.HidesUnseenRooms
            ? Vector2.Round(Plan.Size / _building.LargestTile, MidpointRounding.ToPositiveInfinity)
            : Vector2.One;
        var tile = Footprint.Size / tiles;
        if (_building.ShadesGround)
            ContactShade.Add(SceneObject);
        StaticMerger.Merge(SceneObject, tile, _building.WorthTiling);
        for (var x = 0.5f; x < tiles.X; x++)
        for (var z = 0.5f; z < tiles.Y; z++)
            BatchedProps.AddArea(
                SceneObject,
                (tile * new Vector2(x, z) - new Vector2(Wall.Thickness)).ToXZ(Height / 2),
                tile.ToXZ(Height + Between),
                _building.FarDetail ?? 0,
                _building.Print
            );
    }

    /// <summary>A floor or a ceiling, modelled upright like a wall.</summary>
    private Model Deck(List<Rect> holes, Finish finish, float shade, bool isFloor)
    {
        // The floor that things touch is the building's. These boxes lie just under it and stop what would pass
        // through. It pushes up again only what has its middle above it, so a trodden key must not sink in deeper.
        const float Clearance = 0.005f;
        var (area, corners) = (Lattice.Grown(Plan, Wall.Thickness), new CornerShade(Plan, shade));
        var deck = new Model().Add(Lattice.ToShape(Lattice.Without(area, holes, corners.Guides)), finish, corners.At);
        foreach (var cell in Lattice.Without(area, holes))
            deck.Solid(Lattice.Behind(cell, Wall.Thickness).At(z: Clearance));
        foreach (var hole in holes)
            Line(deck, hole, isFloor);
        return deck;
    }

    /// <summary>
    /// Covers the edges of a hole. Where that is at a wall, its paper goes on, and the floor ends in a rounded board.
    /// </summary>
    private void Line(Model deck, Rect hole, bool isFloor)
    {
        const float Proud = 0.004f;
        const float Board = 0.035f;
        var isIndoors = Style.Ceiling is not null && !_isOpenGround;
        var isWooden = isIndoors && Style.Underfoot == SurfaceMaterial.Wood;
        foreach (var edge in Edges(Proud))
        {
            if (!isIndoors || Plan.Contains(edge.Centre))
                deck.Add(
                    Lattice.Behind(edge, Wall.Thickness + Proud).At(z: isWooden ? Board / 2 : -Proud),
                    isWooden ? Patterns.Boards(Style.Trim.Darker(0.08f)) : Style.Trim
                );
        }
        if (!isIndoors)
            return;
        foreach (var edge in Edges(0.001f).Where(edge => !Plan.Contains(edge.Centre)))
            deck.Add(Lattice.Behind(edge, Wall.Thickness), Style.Walls);
        if (!isFloor || !isWooden)
            return;
        foreach (var edge in Edges(0.024f).Where(edge => Plan.Contains(edge.Centre)))
            deck.Add(
                Shapes
                    .Box(edge.Width, edge.Height, Board, round: 0.012f)
                    .At(edge.Centre.X, edge.Min.Y, Board / 2 - Proud * 2),
                Patterns.Wood(Palette.Oak)
            );

        IEnumerable<Rect> Edges(float proud) =>
            Lattice.Without(Lattice.Grown(hole, 0.05f), [Lattice.Grown(hole, -proud)]);
    }

    private Side SideTowards(Room other)
    {
        var (here, there) = (Footprint, other.Footprint);
        float[] gaps =
        [
            there.Min.Y - here.Max.Y,
            there.Min.X - here.Max.X,
            here.Min.Y - there.Max.Y,
            here.Min.X - there.Max.X,
        ];
        var side = Array.FindIndex(gaps, gap => MathF.Abs(gap) < 0.005f);
        return side >= 0
            ? (Side)side
            : throw new ArgumentException($"{SceneObject.Name} and {other.SceneObject.Name} share no wall.");
    }

    private Rect InWorld(Rect area) => Moved(area, Corner);

    private static Rect Moved(Rect area, Vector3 by) => Rect.FromMinMax(area.Min + by.XZ, area.Max + by.XZ);
}
