using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Animation.Authoring;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Game.Quests.Story;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>A celebration, and the four cats of the transmissions in person.</summary>
public static class Parties
{
    /// <summary>A string of flags that sags from a line through its origin.</summary>
    public static Prop Bunting(float length = 3)
    {
        var (model, flags) = (new Model(), (int)(length / 0.24f));
        Vector3 Along(float share) => new(length * (share - 0.5f), -0.28f * MathF.Sin(share * MathF.PI), 0);
        model.Add(Tube([.. Enumerable.Range(0, 7).Select(i => Along(i / 6f))], _ => 0.005f, sides: 4), Palette.China);
        for (var i = 0; i < flags; i++)
            model.AddPennant(Along((i + 0.5f) / flags), i);
        return Prop.Named("Bunting").Looks(model.Floating()).Fixed();
    }

    /// <summary>Hangs from its origin. Each in a row has the next colour.</summary>
    public static Model AddPennant(this Model model, Vector3 at, int index) =>
        model.Add(
            Extrusion([(-0.085f, 0), (0, -0.2f), (0.085f, 0)], 0.004f).At(at),
            Palette.Brights[index % Palette.Brights.Count]
        );

    /// <summary>It sits and sways, in a paper hat.</summary>
    public static Prop Guest(CatPersona who = CatPersona.SweetyOrmily)
    {
        var (fur, iris, hat, girth) = who switch
        {
            CatPersona.FluffyTamsel => (Palette.China, Palette.SkyBlue, Palette.Cobalt, 1.3f),
            CatPersona.ScratchyBrenvia => (Palette.Ginger, Palette.SpringGreen, Palette.Tomato, 1f),
            CatPersona.SkinnyHarbeck => (Palette.Slate.Lighter(), Palette.Lemon, Palette.Mustard, 0.75f),
            _ => (Palette.Cream, Palette.Mint, Palette.Berry, 1.05f),
        };
        var guest = Prop.Named("Guest")
            .Looks(
                new Model()
                    .Add(
                        Lathe(Contours.Smooth([(0.09f, 0), (0.135f, 0.06f), (0.11f, 0.18f), (0.065f, 0.3f)]), sides: 12)
                            .Scaled(girth, 1, girth),
                        fur
                    )
                    .Add(Blob(0.11f, 0.17f, 0.06f, sides: 8).At(0, 0.18f, -0.088f * girth), Palette.China)
                    .Add(Blob(0.065f, 0.05f, 0.1f, sides: 8).At(0.05f, 0.022f, -0.13f * girth).Paired(), Palette.China)
                    .Add(Torus(0.072f * girth, 0.016f, sides: 12).At(y: 0.285f), hat)
                    .Solid(Block(0.22f, 0.46f, 0.22f))
            )
            .Fixed(SurfaceMaterial.Fabric);
        guest.Part("Head", Head(who, fur, iris, hat), Vector3.Up * 0.38f);
        guest.Part(
            "Tail",
            new Model()
                .Add(
                    Tube(
                        [(0, 0, 0), (0.1f, 0.02f, 0.07f), (0.17f, 0.15f, 0.08f), (0.2f, 0.28f, 0.06f)],
                        0.026f * girth
                    ),
                    fur
                )
                .Floating(),
            new(0.03f, 0.04f, 0.09f)
        );
        guest.Part(
            "Paw",
            new Model()
                .Add(Rod(default, new(-0.09f, 0.1f, -0.04f), 0.028f), fur)
                .Add(Sphere(0.038f, sides: 8).At(-0.09f, 0.11f, -0.04f), Palette.China)
                .Add(Blob(0.035f, 0.035f, 0.02f, sides: 6).At(-0.09f, 0.11f, -0.072f), Palette.Pink)
                .Floating(),
            new(-0.07f * girth, 0.22f, -0.04f)
        );
        guest.Animated(layer =>
            layer.State(
                new ClipBuilder("Cheering")
                    .Sway(Pose.Rest.Turn("Head", z: 9).Turn("Tail", z: 18))
                    .Sway(Pose.Rest.Turn("Paw", z: 22), cycles: 2)
                    .Loop(1.3f + (int)who * 0.17f)
            )
        );
        return guest;
    }

    /// <summary>Two steps up to a cushion, which is its ledge.</summary>
    public static Prop Throne() =>
        Prop.Named("Throne")
            .Looks(
                new Model()
                    .Solid(Box(1.3f, 0.2f, 1.3f, 0.03f).At(z: -0.2f), Palette.OxBlood)
                    .Solid(Box(0.8f, 0.2f, 0.8f, 0.03f).At(y: 0.2f), Palette.Brass)
                    .Add(Blob(0.72f, 0.14f, 0.7f, 0.6f).At(y: 0.42f), Palette.Berry)
                    .Solid(Block(0.8f, 0.06f, 0.8f).At(y: 0.4f))
                    .Solid(Extrusion(Contours.Arch(0.85f, 1.2f, 0.4f), 0.1f, 0.02f).At(0, 0.2f, 0.4f), Palette.Brass)
                    .Add(Extrusion(Contours.Arch(0.66f, 0.85f, 0.3f), 0.06f, 0.02f).At(0, 0.45f, 0.35f), Palette.Berry)
                    .Add(
                        Cone(0.14f, 0.3f, sides: 4).Scaled(1, 1, 0.35f).Turned(z: -24).At(0.25f, 1.24f, 0.4f).Paired(),
                        Palette.Brass
                    )
                    .Add(Extrusion(Contours.Star(0.15f, 0.07f), 0.03f).At(0, 0.98f, 0.31f), Palette.Lemon)
                    .Solid(Box(0.08f, 0.4f, 0.7f, 0.035f).At(0.42f, 0.2f).Paired(), Palette.Brass)
            )
            .Fixed(SurfaceMaterial.Fabric)
            .WithLedge(0.46f);

    /// <summary>Paper that flutters down from its origin's height on that much floor.</summary>
    public static Prop Confetti(float width = 3)
    {
        var shower = Prop.Named("Confetti");
        foreach (var colour in (Colour[])[Palette.Tomato, Palette.Lemon, Palette.Mint, Palette.SkyBlue, Palette.Pink])
        {
            var paper = shower.Plume(
                "Paper",
                ParticleLook.Square,
                colour,
                default,
                rate: 14,
                speed: 0.9f,
                size: 0.05f,
                life: 3.6f,
                rotation: Quaternion.Euler(90, 0, 0)
            );
            (paper.Shape, paper.StartSpin, paper.PlaysOnEnable) = (
                EmitterShape.Box(new(width, width, 0.05f)),
                (-300, 300),
                true
            );
        }
        return shower;
    }

    /// <summary>Two cords that far apart, for a banner to hang by. Its origin is on the ceiling.</summary>
    public static Prop Cords(float gap = 1, float drop = 0.5f) =>
        Prop.Named("Cords")
            .Looks(
                new Model()
                    .Add(Rod(new(gap / 2, 0, 0), new(gap / 2, -drop, 0), 0.008f, sides: 4).Paired(), Palette.Brass)
                    .Floating()
            )
            .Fixed(SurfaceMaterial.Fabric);

    /// <summary>A spout of sparks.</summary>
    public static Prop Fountain(Colour? colour = null)
    {
        var fountain = Prop.Named("Fountain")
            .Looks(
                new Model()
                    .Add(Cone(0.09f, 0.24f, 0.03f), Palette.Plum)
                    .Add(Torus(0.062f, 0.01f).At(y: 0.11f), Palette.Lemon)
            );
        var sparks = fountain.Plume(
            "Sparks",
            ParticleLook.Star,
            colour ?? Palette.Lemon,
            Vector3.Up * 0.24f,
            rate: 45,
            speed: 3.4f,
            size: 0.06f,
            life: 1.3f
        );
        (sparks.GravityScale, sparks.PlaysOnEnable) = (0.4f, true);
        return fountain;
    }

    private static Model Head(CatPersona who, Colour fur, Colour iris, Colour hat)
    {
        var head = new Model()
            .Add(Blob(0.25f, 0.2f, 0.2f, 0.15f, sides: 14), fur)
            .Add(Cone(0.052f, 0.11f, sides: 6).Scaled(1, 1, 0.55f).Turned(z: -20).At(0.07f, 0.06f).Paired(), fur)
            .Add(
                Cone(0.032f, 0.08f, sides: 6).Scaled(1, 1, 0.4f).Turned(z: -20).At(0.072f, 0.066f, -0.018f).Paired(),
                Palette.Pink
            )
            .Add(Blob(0.052f, 0.058f, 0.03f, sides: 10).At(0.052f, 0.016f, -0.086f).Paired(), iris)
            .Add(Blob(0.028f, 0.044f, 0.02f, sides: 8).At(0.052f, 0.016f, -0.097f).Paired(), Palette.Ink)
            .Add(Sphere(0.006f, sides: 5).Row(2, x: 0.104f).At(-0.005f, 0.027f, -0.106f), Palette.China)
            .Add(Blob(0.05f, 0.04f, 0.04f, sides: 8).At(0.02f, -0.038f, -0.09f).Paired(), Palette.China)
            .Add(Blob(0.028f, 0.018f, 0.02f, sides: 6).At(0, -0.018f, -0.108f), Palette.Coral)
            .Add(Rod(new(0.04f, -0.035f, -0.1f), new(0.17f, -0.015f, -0.09f), 0.002f, sides: 3).Paired(), Palette.Ink)
            .Add(Rod(new(0.04f, -0.043f, -0.1f), new(0.17f, -0.06f, -0.09f), 0.002f, sides: 3).Paired(), Palette.Ink)
            .Add(Cone(0.045f, 0.14f, sides: 10).At(y: 0.09f), hat)
            .Add(Sphere(0.018f, sides: 6).At(y: 0.235f), Palette.Lemon)
            .Floating();
        return who switch
        {
            CatPersona.FluffyTamsel => head.Add(
                Sphere(0.04f, sides: 6).At(z: 0.105f).Around(12).Scaled(1.1f, 1, 0.8f).Facing().At(z: 0.015f),
                fur
            ),
            CatPersona.ScratchyBrenvia => head.Add(
                Blob(0.075f, 0.075f, 0.035f, sides: 10).At(0.052f, 0.016f, -0.098f),
                Palette.Ink
            ),
            CatPersona.SkinnyHarbeck => head.Add(
                Torus(0.042f, 0.005f, sides: 12).Facing().At(0.05f, 0.016f, -0.11f).Paired(),
                Palette.Ink
            ),
            _ => head.Add(Blob(0.12f, 0.11f, 0.14f, sides: 8).At(-0.062f, 0.042f, -0.012f), Palette.Ginger)
                .Add(Blob(0.1f, 0.08f, 0.13f, sides: 8).At(0.068f, 0.05f), Palette.Oak),
        };
    }
}
