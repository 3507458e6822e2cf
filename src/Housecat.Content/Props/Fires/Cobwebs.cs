using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.Fires;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>They bar a corner until fire takes them.</summary>
public static class Cobwebs
{
    /// <summary>
    /// Upright and standing on its origin, its sides held by two walls; it bars the way until it is burnt.
    /// </summary>
    public static Prop Web(float size = 0.62f)
    {
        var (radius, look) = (size / 2, Spun(size).Solid(Block(size, size, 0.02f)));
        // Only the cat: what falls on it would else lie there in the air.
        var web = Prop.Named("Spider web")
            .Looks(look)
            .Fixed(SurfaceMaterial.Fabric)
            .Unmerged()
            .Shadowless()
            .OnLayer(GameLayers.Trim);
        var (fire, smoke) = (new Gradient(Palette.Lemon, Palette.Orange), Palette.Charcoal.Lighter(0.3f));
        ParticleSystem[] flares =
        [
            web.Burst("Blaze", ParticleLook.Glow, Palette.Orange, count: 16, speed: 0.4f, size: 0.4f, gravity: -0.2f),
            web.Burst("Flames", ParticleLook.Flame, fire, count: 12, speed: 0.5f, size: 0.3f, gravity: -0.2f),
            web.Burst("Ashes", ParticleLook.Chip, smoke, count: 30, speed: 0.2f, size: 0.02f, gravity: 0.05f),
        ];
        foreach (var flare in flares)
        {
            flare.Transform.LocalPosition = new(0, radius, 0);
            flare.Transform.LocalRotation = Emitters.Upwards;
            flare.Shape = EmitterShape.Box(new(size * 0.8f, 0.02f, size * 0.8f));
        }
        // It takes a moment to burn, and its tongues lick to all sides.
        foreach (var flames in flares[..2])
        {
            (flames.Duration, flames.RateOverTime) = (0.9f, 60);
            (flames.StartLifetime, flames.StartRotation, flames.StartSpin) = ((0.25f, 0.6f), (-24, 24), (-70, 70));
            flames.SizeOverLife = Curve.Straight((0, 0.3f), (0.3f, 1), (1, 0.1f));
            flames.ColourOverLife = new Gradient(
                (0, Colour.White),
                (0.6f, Palette.Orange),
                (1, Palette.Tomato.WithAlpha(0))
            );
        }
        var soot = web.Part("Soot", Soot(size)).Shadowless().Hidden();
        return web.With(new SpiderWeb { _flares = flares, _soot = soot.SceneObject });
    }

    /// <summary>
    /// Its threads are thinner than a model's could be: from afar they are a veil. A draught has bellied it.
    /// </summary>
    private static Model Spun(float size)
    {
        const float Belly = 0.035f;
        var sheet = Sheet(
            8,
            8,
            (u, v) =>
                new(
                    (u - 0.5f) * size,
                    v * size,
                    -Belly * MathF.Pow(MathF.Max(float.SinPi(u) * float.SinPi(v), 0), 0.7f)
                )
        );
        return new Model().Add(sheet, Sheer(nameof(Spun), 1024, SpinWeb)).Floating();
    }

    private static Material Sheer(string name, int pixels, Action<Sketch> draw) =>
        Materials.Get(
            name,
            () =>
                new Material(BuiltInShaders.Toon)
                {
                    Texture = Sketch.Paint(name, pixels, pixels, draw),
                    Cull = CullMode.Off,
                }.WithBlending(BlendMode.Alpha)
        );

    /// <summary>The page's left and right edges are the walls.</summary>
    private static void SpinWeb(Sketch page)
    {
        const int Spokes = 17,
            Turns = 13;
        var (silk, random, hub) = (Palette.China, page.Random, new Vector2(53, 46));
        // Where nothing is drawn the picture still has a colour, or all threads would have dark edges.
        page.Fill(silk.WithAlpha(0.01f));
        Vector2[] frame = [new(0, 7), new(46, 1.2f), new(100, 11), new(100, 88), new(57, 98.5f), new(0, 80)];
        var spokes = new Vector2[Spokes];
        for (var i = 0; i < Spokes; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + random.Range(-0.18f, 0.18f)) / Spokes);
            spokes[i] = Across(new(sin, cos));
            Thread(hub, spokes[i], sag: 0, 0.2f);
        }
        for (var i = 0; i < frame.Length; i++)
        {
            var (from, to) = (frame[i], frame[(i + 1) % frame.Length]);
            if (from.X != to.X)
                Thread(from, to, sag: 0.055f, 0.34f);
            if (from.X is not (0 or 100))
                continue;
            // Where it sticks to the wall, it is drawn out into a foot.
            for (var strand = -3; strand <= 3; strand++)
                Thread(Vector2.Lerp(from, hub, 0.16f), from + new Vector2(0, strand * 2.1f), sag: 0.02f, 0.16f);
        }
        // One thread runs round and round, and hangs from the spokes. Some of it is torn.
        for (var step = 8; step < Turns * Spokes; step++)
        {
            var (near, far) = (Out(step), Out(step + 1));
            if (random.Value > 0.06f)
                Thread(near, far, sag: 0.16f, 0.17f);
        }
        // Dust gathers on it, and makes it seen from across the room.
        page.Circle(hub.X, hub.Y, 2.2f, silk.WithAlpha(0.25f));
        for (var i = 0; i < 26; i++)
        {
            var (spoke, along) = (spokes[random.Range(0, Spokes)], random.Range(0.15f, 1f));
            var at = Vector2.Lerp(hub, spoke, along);
            for (var fluff = 0; fluff < 5; fluff++)
                page.Oval(
                    at.X + random.Range(-0.8f, 0.8f),
                    at.Y + random.Range(-0.6f, 0.9f),
                    random.Range(0.3f, 1),
                    random.Range(0.3f, 0.8f),
                    silk.WithAlpha(0.3f)
                );
        }

        Vector2 Out(int step)
        {
            var along = MathF.Pow(step / (float)(Turns * Spokes + 1), 0.9f);
            return Vector2.Lerp(hub, spokes[step % Spokes], 0.04f + 0.9f * along);
        }

        // Until it meets the frame.
        Vector2 Across(Vector2 way)
        {
            var nearest = float.MaxValue;
            for (var i = 0; i < frame.Length; i++)
            {
                var (from, to) = (frame[i], frame[(i + 1) % frame.Length]);
                // Threads don't end on the bare wall, but on what sags before it.
                var side = to - from;
                var slant = way.X * side.Y - way.Y * side.X;
                var away = ((from.X - hub.X) * side.Y - (from.Y - hub.Y) * side.X) / slant;
                if (away > 0)
                    nearest = MathF.Min(nearest, away);
            }
            return hub + way * nearest * 0.97f;
        }

        void Thread(Vector2 from, Vector2 to, float sag, float thickness)
        {
            var middle = Vector2.Lerp((from + to) / 2, hub, sag);
            page.Path(
                FormattableString.Invariant($"M{from.X} {from.Y} Q{middle.X} {middle.Y} {to.X} {to.Y}"),
                silk,
                thickness
            );
        }
    }

    /// <summary>On the two walls of the corner behind a web.</summary>
    private static Model Soot(float size)
    {
        const float Film = 0.012f;
        // One sheet, folded into the corner.
        var sheet = Sheet(
            2,
            1,
            (u, v) => new((u - 0.5f) * size, v * size * 1.15f, size / 2 - Film - MathF.Abs(u - 0.5f) * size)
        );
        return new Model().Add(sheet, Sheer(nameof(Soot), 256, Smudge)).Floating();
    }

    /// <summary>Darkest in its middle, and drawn up by the heat.</summary>
    private static void Smudge(Sketch page)
    {
        var soot = Palette.Walnut.Darker(0.7f);
        page.Fill(soot.WithAlpha(0.004f));
        for (var i = 0; i < 700; i++)
        {
            var (sin, cos) = MathF.SinCos(page.Random.Value * MathF.Tau);
            var away = page.Random.Value;
            var (x, y) = (50 + sin * away * 38, 56 - cos * away * (cos > 0 ? 42 : 30));
            page.Oval(x, y, page.Random.Range(2f, 9f), page.Random.Range(3f, 12f), soot.WithAlpha(0.03f));
        }
        for (var i = 0; i < 90; i++)
            page.Circle(
                50 + page.Random.Range(-24f, 24f),
                54 + page.Random.Range(-34f, 22f),
                page.Random.Range(0.2f, 0.6f),
                soot.WithAlpha(0.25f)
            );
    }
}
