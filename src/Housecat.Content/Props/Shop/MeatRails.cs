using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Rails hung with meat, all of which the cat can have.</summary>
public static class MeatRails
{
    /// <summary>Newtons over what hangs from it that a knot bears. A good swipe is more.</summary>
    private const float KnotStrength = 9;

    /// <summary>Metres down from the rail to the first knot.</summary>
    private const float Loop = 0.06f;

    /// <summary>What falls lies down, instead of standing against the wall behind as if it hung in the air.</summary>
    private static PhysicsMaterial Greasy =>
        new()
        {
            StaticFriction = 0.1f,
            DynamicFriction = 0.1f,
            FrictionCombine = MaterialCombine.Minimum,
        };

    /// <summary>A rail through the origin, with its wall behind it, for sausages and salamis.</summary>
    public static Prop OnTheWall(float width = 1.6f)
    {
        const float Out = -0.09f;
        var look = new Model()
            .Add(Rod(new(-width / 2, 0, Out), new(width / 2, 0, Out), 0.012f, sides: 8), Palette.Brass)
            .Add(Sphere(0.02f, sides: 8).At(width / 2, 0, Out).Paired(), Palette.Brass)
            .Add(Rod(new(width / 2 - 0.03f, 0, Out), new(width / 2 - 0.03f, 0, 0), 0.012f).Paired(), Palette.Brass);
        return Hung("Sausage rail", look, Pegs(width, spacing: 0.23f, new(0, 0, Out)), SausagesByTurns);
    }

    /// <summary>It hangs below its origin, along X, with hams and strings of sausages by turns.</summary>
    public static Prop UnderTheCeiling(float length = 2.4f)
    {
        const float Drop = 0.45f;
        var look = new Model()
            .Add(Rod(new(-length / 2, -Drop, 0), new(length / 2, -Drop, 0), 0.018f), Palette.Steel)
            .Add(Rod(new(length / 2 - 0.1f, -Drop, 0), new(length / 2 - 0.1f, 0, 0), 0.012f).Paired(), Palette.Steel);
        return Hung(
            "Meat rail",
            look,
            Pegs(length, spacing: 0.42f, Vector3.Down * Drop),
            number => number % 2 == 0 ? [HangingHam()] : Links(4, () => Sausages.Link("Sausage"))
        );
    }

    private static Hanging[] SausagesByTurns(int number) =>
        (number % 3) switch
        {
            0 => Links(3, () => Sausages.Link("Sausage", 0.16f)),
            1 => Links(1, Sausages.Salami),
            _ => Links(2, Sausages.Smoked),
        };

    private static Vector3[] Pegs(float length, float spacing, Vector3 middle)
    {
        var count = (int)(length / spacing);
        return
        [
            .. Enumerable.Range(0, count).Select(i => middle + Vector3.Right * (length * ((i + 0.5f) / count - 0.5f))),
        ];
    }

    private static Prop Hung(string name, Model look, Vector3[] pegs, Func<int, Hanging[]> meatAt)
    {
        foreach (var peg in pegs)
            look.Add(
                Torus(0.024f, 0.003f, sides: 6).Turned(z: 90).Scaled(1, 1.5f, 1).At(peg + Vector3.Down * 0.024f),
                Palette.Linen
            );
        var rail = Prop.Named(name).Looks(look.Glossy().Floating()).Fixed(SurfaceMaterial.Metal);
        var knots = pegs.Index().SelectMany(peg => Tie(rail, peg.Item + Vector3.Down * Loop, meatAt(peg.Index)));
        return rail.With(new TiedString { _knots = [.. knots] });
    }

    /// <summary>Each to the one above, and the first to the rail.</summary>
    private static IEnumerable<SixAxisJoint> Tie(Prop rail, Vector3 knotAt, Hanging[] meat)
    {
        for (var i = 0; i < meat.Length; i++)
        {
            var (thing, top, bottom, pose) = meat[i];
            thing.Under(rail).Get<Collider>().Material = Greasy;
            thing.Transform.SetLocalPose(knotAt - pose * top, pose);
            knotAt += pose * (bottom - top);
            var knot = new SixAxisJoint
            {
                ConnectedBody = i == 0 ? null : meat[i - 1].Thing.Rigidbody,
                Anchor = top,
                LinearMotion = AxisMotion.Locked,
                BreakForce = meat[i..].Sum(each => each.Thing.Rigidbody.Mass) * 9.81f + KnotStrength,
            };
            thing.With(knot);
            yield return knot;
        }
    }

    /// <summary>Every other one bends the other way.</summary>
    private static Hanging[] Links(int count, Func<Prop> make) =>
        [
            .. Enumerable
                .Range(0, count)
                .Select(i =>
                {
                    var link = make();
                    var end = new Vector3(link.Bounds.Extents.X, link.Bounds.Centre.Y, 0);
                    var pose = Quaternion.Euler(0, i * 180, 0) * Quaternion.Euler(0, 0, 90);
                    return new Hanging(link, end, end with { X = -end.X }, pose);
                }),
        ];

    private static Hanging HangingHam()
    {
        var ham = ButchersMeats.Ham();
        return new(ham, Vector3.Up * ham.Bounds.Max.Y, default, Quaternion.Identity);
    }

    /// <param name="Top">Where it is tied, in its own space.</param>
    /// <param name="Bottom">Where the next is tied to it.</param>
    private readonly record struct Hanging(Prop Thing, Vector3 Top, Vector3 Bottom, Quaternion Pose);
}
