using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Engine.Graphics.Cameras;

/// <summary>
/// Closed rooms and the openings between them. A camera in one room draws only those parts of the others that show
/// through the openings; a camera outside them all looks into those that are open to the sky, or failing any, draws
/// everything.
/// </summary>
public sealed class Occlusion : Component
{
    /// <summary>
    /// Metres. A camera this near a room counts as inside it, which covers the thickness of a doorway.
    /// </summary>
    private const float Margin = 0.15f;

    /// <summary>Metres within which everything is drawn, however small.</summary>
    private const float DetailReach = 7;

    /// <summary>Beyond that, a radius below this share of its distance is a speck of a few pixels.</summary>
    private const float Speck = 0.012f;

    private static readonly Rect WholePicture = new(-1, -1, 2, 2);

    private readonly List<Cell> _cells = [];
    private bool _seesAnyRoom;
    private Vector3 _eye;

    /// <summary>Adds a room by the space within its walls, in the world. Returns its number.</summary>
    public int AddRoom(Bounds inside, bool isOpenToSky = false)
    {
        _cells.Add(new Cell(inside, isOpenToSky));
        return _cells.Count - 1;
    }

    /// <param name="cover">A door, say. Nothing shows through the opening while it is shut.</param>
    public void AddOpening(int first, int second, Bounds opening, OpeningCover? cover = null)
    {
        _cells[first].Openings.Add((opening, _cells[second], cover));
        _cells[second].Openings.Add((opening, _cells[first], cover));
    }

    /// <summary>Works out what a view can see, for <see cref="Hides"/>.</summary>
    public void LookFrom(in CameraView view)
    {
        var worldToClip = view.WorldToClip;
        (_seesAnyRoom, _eye) = (false, view.Position);
        foreach (var cell in _cells)
            cell.Windows.Clear();
        foreach (var cell in _cells)
        {
            if (cell.Inside.DistanceSquared(view.Position) > Margin * Margin)
                continue;
            _seesAnyRoom = true;
            Enter(cell, WholePicture, worldToClip);
        }

        if (_seesAnyRoom)
            return;
        foreach (var cell in _cells)
        {
            if (!cell.IsOpenToSky)
                continue;
            _seesAnyRoom = true;
            Enter(cell, WholePicture, worldToClip);
        }
    }

    /// <summary>Far specks are hidden wherever they are. Anything else that is in no room never is.</summary>
    public bool Hides(in Bounds thing)
    {
        if (!_seesAnyRoom)
            return false;

        if (Vector3.Distance(thing.Centre, _eye) > MathF.Max(DetailReach, thing.Extents.Length() / Speck))
            return true;

        var isInRoom = false;
        foreach (var cell in _cells)
        {
            if (!cell.Inside.Intersects(thing))
                continue;
            foreach (var window in cell.Windows)
                if (window.Intersects(thing))
                    return false;
            isInRoom = true;
        }
        return isInRoom;
    }

    protected override void OnEnable() => Graphics.Occlusion = this;

    protected override void OnDisable()
    {
        if (Graphics.Occlusion == this)
            Graphics.Occlusion = null;
    }

    private void Enter(Cell cell, Rect window, in Matrix4x4 worldToClip)
    {
        cell.IsOnPath = true;
        var frustum = Through(window, worldToClip);
        cell.Windows.Add(frustum);
        foreach (var (opening, next, cover) in cell.Openings)
        {
            if (next.IsOnPath || !frustum.Intersects(opening) || cover is { IsShut: true })
                continue;
            var outline = Outline(opening, worldToClip);
            if (!outline.Overlaps(window))
                continue;
            var seen = outline.Intersection(window);
            if (IsFloorHole(opening))
            {
                // From aside, the eye meets the edge of a thick floor and not what is below.
                var (top, bottom) = (FaceAt(opening, opening.Max.Y), FaceAt(opening, opening.Min.Y));
                var (upper, lower) = (Outline(top, worldToClip), Outline(bottom, worldToClip));
                if (!upper.Overlaps(lower) || !upper.Intersection(lower).Overlaps(window))
                    continue;
                seen = upper.Intersection(lower).Intersection(window);
            }
            Enter(next, seen, worldToClip);
        }
        cell.IsOnPath = false;
    }

    /// <summary>One that the eye is not in.</summary>
    private bool IsFloorHole(in Bounds opening) =>
        opening.Size.Y < MathF.Min(opening.Size.X, opening.Size.Z)
        && (_eye.Y > opening.Max.Y + Margin || _eye.Y < opening.Min.Y - Margin);

    private static Bounds FaceAt(in Bounds opening, float height) =>
        Bounds.FromMinMax(opening.Min.WithY(height), opening.Max.WithY(height));

    /// <summary>
    /// Round the part of the box that is in front of the camera: its corners there, and where its edges leave.
    /// </summary>
    private static Rect Outline(in Bounds box, in Matrix4x4 worldToClip)
    {
        const float Nearest = 0.01f;
        Span<Vector4> corners = stackalloc Vector4[8];
        for (var i = 0; i < corners.Length; i++)
            corners[i] = Vector4.Transform(box.Corner(i), worldToClip);

        var (min, max) = (Vector2.One, -Vector2.One);
        for (var i = 0; i < corners.Length; i++)
        {
            var corner = corners[i];
            if (corner.W < Nearest)
                continue;
            Include(corner);
            for (var axis = 1; axis < corners.Length; axis *= 2)
                if (corners[i ^ axis] is { W: < Nearest } behind)
                    Include(Vector4.Lerp(corner, behind, (corner.W - Nearest) / (corner.W - behind.W)));
        }
        return Rect.FromMinMax(min, max);

        void Include(Vector4 clip)
        {
            var point = new Vector2(clip.X, clip.Y) / clip.W;
            (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
        }
    }

    private static Frustum Through(Rect window, in Matrix4x4 worldToClip) =>
        new(
            worldToClip
                * Matrix4x4.CreateTranslation(-window.Centre.X, -window.Centre.Y, 0)
                * Matrix4x4.CreateScale(2 / window.Width, 2 / window.Height, 1)
        );

    private sealed class Cell(Bounds inside, bool isOpenToSky)
    {
        public readonly Bounds Inside = inside;
        public readonly bool IsOpenToSky = isOpenToSky;
        public readonly List<(Bounds Opening, Cell Next, OpeningCover? Cover)> Openings = [];

        /// <summary>
        /// One for each way that the camera sees into it. Kept apart, so that the wall between two still hides.
        /// </summary>
        public readonly List<Frustum> Windows = [];

        public bool IsOnPath;
    }
}
