using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;

namespace Housecat.Content.Kit.Rooms;

/// <summary>
/// One side of a room. A place along it, <c>at</c>, is the room's x on a north or south wall and its z otherwise.
/// </summary>
public sealed class Wall
{
    /// <summary>Each room builds its own half of a wall that it shares.</summary>
    public const float Thickness = 0.1f;

    public const float DoorWidth = 0.9f;
    public const float DoorHeight = 2.05f;

    internal const float SillDepth = 0.2f;

    /// <summary>
    /// Metres. Things that are knocked about would be squeezed out through a thin wall, and fall past the house.
    /// </summary>
    private const float Stout = 0.5f;

    private const float SkirtingHeight = 0.12f;

    /// <summary>Metres out from the wall: a picture, a sign or a clock.</summary>
    private const float Flat = 0.12f;

    private readonly Room _room;
    private readonly Side _side;
    private readonly List<Rect> _holes = [];
    private readonly Model _frames = new();
    private bool _isRemoved;

    internal Wall(Room room, Side side) => (_room, _side) = (room, side);

    public float Length => RunsAlongX ? _room.Width : _room.Depth;

    internal bool RunsAlongX => _side is Side.North or Side.South;

    /// <summary>
    /// Indoors the light doesn't stop at walls, and would draw the dark shape of a picture on what stands below it.
    /// </summary>
    private bool IsLitThrough =>
        _room.Style.Ceiling is not null && Vector3.Dot(Point(0, 0, 1) - Point(0), _room.LightDirection) > 0;

    /// <summary>Degrees that turn a thing's back to this wall.</summary>
    private float Turn => (int)_side * 90;

    /// <summary>From the wall as seen from inside (x from its left end, the room towards -Z) to the room.</summary>
    private Matrix4x4 ToRoom =>
        Matrix4x4.CreateRotationY(Turn * Scalar.DegToRad)
        * Matrix4x4.CreateTranslation(
            _side is Side.East or Side.South ? _room.Width : 0,
            0,
            _side is Side.North or Side.East ? _room.Depth : 0
        );

    /// <summary>Stands a thing on the floor with its back to the wall.</summary>
    public Prop Place(Prop thing, float at, float gap = 0.04f) => Hang(thing, at, height: 0, gap);

    /// <summary>Puts a thing's origin at that height, with its back to the wall.</summary>
    public Prop Hang(Prop thing, float at, float height, float gap = 0)
    {
        if (height > 0 && IsLitThrough && thing.Bounds.Size.Z < Flat)
        {
            foreach (var renderer in thing.SceneObject.GetAllInChildren<Renderer>(includeInactive: true))
                renderer.CastsShadows = false;
        }
        return _room.Place(thing, Point(at, height, thing.Bounds.Max.Z + gap), Turn);
    }

    /// <summary>A point of the room, that far out from the wall.</summary>
    public Vector3 Point(float at, float height = 0, float away = 0) =>
        ToRoom.MultiplyPoint(new(FromLeft(at), height, -away));

    /// <summary>A bare hole: a hatch, a vent, a mouse hole. It also needs cutting in the room behind.</summary>
    public Wall Opening(float at, float width, float height, float sill = 0)
    {
        _holes.Add(new Rect(FromLeft(at) - width / 2, sill, width, height));
        return this;
    }

    /// <summary>This wall's half of a doorway; <see cref="Room.DoorwayTo"/> joins two rooms.</summary>
    internal void HalfDoorway(float at, float width, float height)
    {
        _frames.Add(Joinery.Frame(width, height, _room.Style.Trim, isHalf: true), new Vector3(FromLeft(at), 0, 0));
        Opening(at, width, height);
    }

    /// <summary>A shut window that looks out on a garden or a street. Returns its sill.</summary>
    public Ledge Window(float at, float width = 1.2f, float height = 1.2f, float sill = 0.9f, bool isOnStreet = false)
    {
        _frames.Add(Joinery.Window(width, height, _room.Style.Trim, isOnStreet), new Vector3(FromLeft(at), sill, 0));
        Opening(at, width, height, sill);
        return new Ledge(_room.SceneObject, Point(at, sill + 0.01f, SillDepth / 2), Turn);
    }

    /// <summary>Leaves the wall out, to join two rooms into one.</summary>
    public void Remove() => _isRemoved = true;

    internal void BuildInto(Model shell)
    {
        var wall = new Model().Add(_frames);
        var face = new Rect(0, 0, Length, _room.Height);
        var back = new Rect(
            -Thickness,
            0,
            Length + Thickness * 2,
            _room.Height + (_room.Style.Ceiling is null ? 0 : Room.Between)
        );
        if (!_isRemoved)
        {
            foreach (var cell in Lattice.Without(back, _holes))
                wall.Solid(Lattice.Behind(cell, Solidity(cell)));
            Decorate(wall, face, back, _room.Style);
        }
        shell.Add(wall, ToRoom);
    }

    private float Solidity(Rect cell)
    {
        if (_room.Style.Ceiling is null)
            return Thickness;
        var behind = Bounds.FromMinMax(new(cell.Min, Thickness), new(cell.Max, Stout));
        return _room.IsBeside(behind.Transformed(ToRoom)) ? Room.Between : Stout;
    }

    private void Decorate(Model wall, Rect face, Rect back, RoomStyle style)
    {
        var shade = new CornerShade(face, Depth: 0.17f);
        var rail = style.Wainscot is null ? 0 : style.WainscotHeight;
        Cover(Rect.FromMinMax(new(-Thickness, rail), new(back.Max.X, face.Height)), style.Walls);
        if (style.Wainscot is { } wainscot)
        {
            Cover(new Rect(-Thickness, 0, back.Width, rail), wainscot);
            AddMoulding(wall, rail - 0.02f, height: 0.05f, depth: 0.024f);
        }
        AddMoulding(wall, 0, SkirtingHeight, depth: 0.022f, Stairwells(_room.FloorWells));
        foreach (var well in Stairwells(_room.FloorWells))
            AddBar(wall, new Rect(well.Min.X, -0.01f, well.Width, 0.035f), depth: 0.014f);
        // Under the sky the cornice is a coping, wide enough to cover the top of the wall.
        AddMoulding(
            wall,
            face.Height - 0.08f,
            height: 0.09f,
            depth: style.Ceiling is null ? Thickness * 1.2f : 0.05f,
            Stairwells(_room.CeilingWells)
        );

        if (style.Outside is { } outside)
        {
            var cladding = Lattice.ToShape(Lattice.Without(back, _holes)).Scaled(1, 1, -1);
            wall.Add(cladding.At(z: Thickness), outside);
        }

        void Cover(Rect area, Finish finish) =>
            wall.Add(Lattice.ToShape(Lattice.Without(area, _holes, shade.Guides)), finish, shade.At);
    }

    /// <summary>A strip along the wall that stops at its openings.</summary>
    private void AddMoulding(Model wall, float y, float height, float depth, params IEnumerable<Rect> others)
    {
        var strip = new Rect(0, y, Length, height);
        var gaps = _holes
            .Concat(others)
            .Where(hole => hole.Overlaps(strip))
            .Select(hole => new Rect(hole.Min.X, y, hole.Width, height));
        foreach (var run in Lattice.Without(strip, [.. gaps]))
            AddBar(wall, run, depth);
    }

    private void AddBar(Model wall, Rect run, float depth) =>
        wall.Add(
            Shapes.Box(run.Width, run.Height, depth * 2).At(run.Centre.X, run.Min.Y),
            _room.Style.Trim,
            at => Colour.White.Darker(at.Y < 0.05f ? 0.25f : 0.03f)
        );

    /// <summary>Where there is no floor, or no ceiling, along the wall.</summary>
    private IEnumerable<Rect> Stairwells(List<Rect> wells)
    {
        foreach (var hole in wells)
        {
            var away = _side switch
            {
                Side.North => _room.Depth - hole.Max.Y,
                Side.East => _room.Width - hole.Max.X,
                Side.South => hole.Min.Y,
                _ => hole.Min.X,
            };
            var (from, to) = RunsAlongX ? (hole.Min.X, hole.Max.X) : (hole.Min.Y, hole.Max.Y);
            if (away < 0.01f)
                yield return new Rect(MathF.Min(FromLeft(from), FromLeft(to)), 0, to - from, _room.Height + Thickness);
        }
    }

    private float FromLeft(float at) => _side is Side.North or Side.West ? at : Length - at;
}
