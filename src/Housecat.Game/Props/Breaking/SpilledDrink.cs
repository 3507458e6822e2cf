using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Liquids;
using Housecat.Game.Props.Paints;

namespace Housecat.Game.Props.Breaking;

/// <summary>What was in a vessel or an egg runs out over whatever is below, where it breaks.</summary>
public sealed class SpilledDrink : Behaviour
{
    /// <summary>Metres from the break down to what it can run out on.</summary>
    private const float Reach = 1.2f;

    /// <summary>Metres above that, or the two would flicker.</summary>
    private const float Thickness = 0.002f;

    /// <summary>Metres up or down that it still runs over.</summary>
    private const float Step = 0.02f;

    /// <summary>Metres to a wall that it still splashes.</summary>
    private const float Splash = 0.12f;

    /// <summary>Seconds.</summary>
    private const float SpreadTime = 0.7f;

    /// <summary>
    /// The least part of the normal, against the way that it falls or flies, of what liquid stays on.
    /// </summary>
    private const float Level = 0.9f;

    /// <summary>
    /// Shares of the puddle's size: the largest that finds room is taken, for none hangs over an edge.
    /// </summary>
    private static readonly float[] Sizes = [1f, 0.7f, 0.45f, 0.25f];

    /// <summary>Metres, from the middle of the blot.</summary>
    private const float MostStained = 0.07f;

    private readonly List<Collider> _near = [];
    private readonly List<SceneObject> _inRugs = [];

    /// <summary>None for what is spilled without breaking.</summary>
    internal Breakable? _vessel;

    /// <summary>Metres from the puddle's middle to its rim.</summary>
    internal float _radius;

    internal SceneObject _puddle;

    /// <summary>What it looks like in a rug, if not as on the floor.</summary>
    internal Material? _soaked;

    /// <summary>It stays on a wall, too.</summary>
    internal bool _sticks;

    /// <summary>What it leaves on people whom it bursts on, if it does.</summary>
    internal Colour? _stain;

    public void Spill()
    {
        const int Sides = 8;
        if (Splatter())
            return;

        for (var side = 0; _sticks && side < Sides; side++)
        {
            var way = Quaternion.Euler(0f, 360f / Sides * side, 0f) * Vector3.Forward;
            if (RunsOutOver(way, Splash))
                return;
        }
        RunsOutOver(Vector3.Down, Reach);
    }

    protected override void OnWake() => _vessel?.OnBreak += Spill;

    protected override void OnEnable()
    {
        _puddle.SetActive(false);
        _puddle.Transform.SetParent(Transform);
        foreach (var stain in _inRugs)
            stain.Destroy();
        _inRugs.Clear();
    }

    protected override void OnDestroy() => _vessel?.OnBreak -= Spill;

    private void Spill(Breakable vessel, Rigidbody[] parts)
    {
        if (Get<LiquidContainer>()?.IsWet != false)
            Spill();
    }

    /// <summary>Whether there was somebody.</summary>
    private bool Splatter()
    {
        Physics.OverlapSphere(Transform.Position, Splash, _near, GameLayers.Characters, QueryTriggers.Ignore);
        foreach (var part in _near)
        {
            if (_stain is not { } stain || SplashedBody.Of(part) is not { } somebody)
                continue;
            var at = part.ClosestPoint(Transform.Position);
            var way = (part.Bounds.Centre - at).WithY(0).Normalized;
            somebody.Splatter(at, way, stain, MathF.Min(0.6f * _radius, MostStained));
            return true;
        }
        return false;
    }

    private bool RunsOutOver(Vector3 way, float reach)
    {
        if (
            !IsHeld(Transform.Position - way * Step, way, reach, out var held)
            || Vector3.Dot(held.Normal, -way) < Level
        )
            return false;

        var (puddle, at) = (_puddle.Transform, held.Point - way * Thickness);
        var pose = Quaternion.FromTo(Vector3.Up, held.Normal);
        var size = Array.Find(Sizes, size => HasRoom(at, pose, size * _radius));
        if (size == 0f)
            return false;

        puddle.SetParent(null);
        puddle.SetPose(at, pose * Quaternion.Euler(0f, Random.Range(0f, 360f), 0f));
        _puddle.SetActive(true);
        SoakIn(size);
        Spread(puddle, size);
        return true;
    }

    private void SoakIn(float size)
    {
        var (puddle, look) = (_puddle.Transform, _puddle.Get<MeshRenderer>()!);
        var place = Matrix4x4.TRS(puddle.Position, puddle.Rotation, new Vector3(size));
        foreach (var rug in Scene.FindAll<Rug>())
        {
            if (
                MathF.Abs(rug.Transform.Position.Y - puddle.Position.Y) > Step
                || rug.CutOut(look.Mesh!, place) is not { } part
            )
                continue;

            var materials = _soaked is null
                ? look.SharedMaterials
                : Array.ConvertAll(look.SharedMaterials, _ => _soaked);
            var stain = new SceneObject("Stain");
            stain.Add(new MeshRenderer(part, materials) { CastsShadows = false });
            Scene.Spawn(stain, puddle.Position.WithY(rug.Top + Thickness), puddle.Rotation);
            Spread(stain.Transform, size);
            _inRugs.Add(stain);
        }
    }

    private static void Spread(Transform puddle, float size)
    {
        puddle.LocalScale = new Vector3(size * 0.2f);
        puddle.TweenScale(size, SpreadTime);
    }

    private bool HasRoom(Vector3 middle, Quaternion pose, float radius)
    {
        var up = pose * Vector3.Up;
        for (var side = 0; side < 4; side++)
        {
            var rim = middle + pose * Quaternion.Euler(0f, 90f * side, 0f) * Vector3.Forward * radius;
            if (!IsHeld(rim + up * Step, -up, 2f * Step, out _))
                return false;
        }
        return true;
    }

    private bool IsHeld(Vector3 from, Vector3 way, float reach, out RaycastHit held) =>
        Physics.Raycast(from, way, out held, reach, GameLayers.Scenery, QueryTriggers.Ignore);
}
