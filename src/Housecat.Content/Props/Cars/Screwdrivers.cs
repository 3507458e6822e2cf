using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Cars.Screws;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Paints;
using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>What turns a screw. They work away from the cat, along +Z.</summary>
public static class Screwdrivers
{
    /// <summary>Metres across the space round a tip in which a screw is turned.</summary>
    private const float ScrewReach = 0.34f;

    // Metres from the line of sight to the paw, both across and down, and from the paw to where a tip meets that line.
    private const float PawAside = 0.12f;
    private const float WorkingDistance = 0.3f;

    /// <summary>Metres that the eyes are behind the paw.</summary>
    private const float EyesBehind = 0.25f;

    /// <summary>For the wheel's bolts. It starts by itself at one, and a squeeze revs it.</summary>
    public static Prop ScrewGun()
    {
        var gun = Prop.Named("Screw gun")
            .Looks(
                new Model()
                    .Solid(Box(0.08f, 0.04f, 0.11f, 0.012f), Palette.Charcoal)
                    .Solid(Box(0.038f, 0.09f, 0.045f).At(0, 0.03f, -0.02f), Palette.Slate)
                    .Solid(Blob(0.065f, 0.07f, 0.16f, squareness: 0.5f).At(y: 0.14f), Palette.Orange)
                    .Add(Block(0.067f, 0.03f, 0.005f).At(0, 0.125f, -0.03f).Row(3, z: 0.013f), Palette.Charcoal)
                    .Glossy()
            )
            .JointedBody(mass: 1.2f, material: SurfaceMaterial.Metal)
            .Grabbable(grip: new(0, 0.07f, -0.02f))
            .Tagged<ScrewGunTag>();
        var chuck = new Model()
            .Add(Cone(0.026f, 0.04f, 0.016f, sides: 6).Turned(x: 90), Palette.Charcoal)
            .Add(Cylinder(0.014f, 0.1f, sides: 6).Turned(x: 90), Palette.Silver);
        var trigger = gun.BareButton(
            "Trigger",
            ControlLooks.Button(Palette.Tomato, radius: 0.012f),
            new(0, 0.088f, 0.005f),
            Quaternion.Euler(90, 0, 0),
            depth: 0.006f
        );
        return gun.Screwing(
            ScrewType.WheelBolt,
            height: 0.14f,
            new ScrewDriver
            {
                _launchButton = trigger.Get<ButtonLinear>(),
                _drillHead = gun.Part("Chuck", chuck.Glossy().Floating(), new(0, 0.14f, 0.075f)).Transform,
                _maxRotationSpeed = 1100,
                _IsIdleSound = true,
            }
        );
    }

    /// <summary>For the glove box. It starts by itself at a screw.</summary>
    public static Prop Screwdriver() =>
        Prop.Named("Screwdriver")
            .Looks(
                new Model()
                    .Add(Rod(new(0, 0.02f, -0.09f), new(0, 0.02f, 0), 0.02f, 0.016f), Palette.SafetyYellow)
                    .Add(Torus(0.018f, 0.004f).Facing().At(0, 0.02f, -0.045f).Row(3, z: 0.02f), Palette.Charcoal)
                    .Add(Rod(new(0, 0.02f, 0), new(0, 0.02f, 0.14f), 0.005f), Palette.Silver)
                    .Add(Block(0.015f, 0.004f, 0.025f).At(0, 0.018f, 0.145f), Palette.Silver)
                    .Solid(Block(0.04f, 0.04f, 0.26f).At(z: 0.025f))
                    .Glossy()
            )
            .Body(0.5f, material: SurfaceMaterial.Metal)
            .Grabbable(grip: new(0, 0.02f, -0.05f))
            .Mouthful()
            .Tagged<ScrewdriverTag>()
            .Screwing(
                ScrewType.GloveBoxScrew,
                height: 0.02f,
                new ScrewDriver { _maxRotationSpeed = 500, _screwingSpeed = 0.7f }
            );

    private static Prop Screwing(this Prop tool, ScrewType type, float height, ScrewDriver driver)
    {
        driver._activateAutomatically = true;
        driver._sparksFx = tool.Plume(
            "Sparks",
            ParticleLook.Star,
            Palette.Lemon,
            at: default,
            rate: 45,
            speed: 0.7f,
            size: 0.03f,
            life: 0.3f,
            width: 0.03f,
            rotation: Quaternion.Euler(0, 180, 0)
        );
        driver._doneFx = tool.Burst("Sparkle", ParticleLook.Star, Palette.Lemon, count: 14, speed: 0.8f, size: 0.06f);

        // The paw is low and to the right, so the tool is angled to bring its tip to where the cat aims.
        var grip = tool.Get<GrabbableObject>().GrabPoint;
        var way = new Vector3(-PawAside, PawAside - (height - grip.LocalPosition.Y), WorkingDistance);
        grip.LocalRotation = Quaternion.Inverse(Quaternion.LookRotation(way));

        // It looks for screws along the line of sight: in a narrow place the tool itself starts in the furniture.
        var tip = PaintTools.YieldingTip(tool, from: 0, to: 0.3f, height);
        var yielding = tip.SceneObject.Require<YieldingTip>();
        yielding._root.LocalPosition =
            grip.LocalPosition + grip.LocalRotation * new Vector3(-PawAside, PawAside, -EyesBehind);
        tip.LocalScale = new(ScrewReach);
        tip.SceneObject.Add(new DistanceCheckArea { AreaFormType = AreaFormType.Sphere });
        tip.SceneObject.Add(
            new ScrewArea
            {
                _isActiveOnStart = true,
                _screwDriver = driver,
                _compatibleScrewType = type,
                _tip = yielding,
            }
        );
        return tool.With(driver);
    }
}
