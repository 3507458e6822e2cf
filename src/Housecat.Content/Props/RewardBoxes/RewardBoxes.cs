/*
 * Wraps any prop in a glowing gift box. An outer holder carries both, with the item switched off,
 * and a component on the box is given the item's interactable, the effects and two floating icons.
 * The caller picks the kind of box through the type parameter and names the ad placement; the
 * opening itself is left to the components.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Offers;
using Housecat.Game.Offers.Rewards;
using Housecat.Game.World.Animations;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Glowing parcels that soon turn into something to pester Granny with.</summary>
public static class RewardBoxes
{
    /// <summary>
    /// Metres. The icons' height and the glow are worked out from it, so they follow if the box
    /// grows.
    /// </summary>
    private const float Size = 0.26f;

    /// <summary>The item is hidden beside the box, under the same holder, until the box opens.</summary>
    /// <param name="placement">The name of its rewarded ad.</param>
    public static Prop Holding<TKind>(Prop item, string placement)
        where TKind : PaidBoxStuffTag, new()
    {
        // The holder takes the item's name. The item is lifted so that its lowest point is 1 cm
        // above the floor whatever its origin: with a minimum Y of -0.05 it goes up by 0.06. It
        // must be tagged here, since the box's component asks for that tag further down.
        var holder = Prop.Named($"{item.SceneObject.Name} reward");
        item.Tagged<RewardObjectInteractable>()
            .Under(holder, Vector3.Up * (0.01f - item.Bounds.Min.Y))
            .SceneObject.SetActive(false);

        var box = holder
            .Part("Reward box", Boxes.Gift(Size, Size - 0.04f, Palette.Plum, Palette.Lemon).Glossy())
            .OnLayer(GameLayers.Dynamic)
            .Outlined();
        var star = new Model().Add(Extrusion(Contours.Star(0.08f, 0.04f), 0.02f), Palette.Lemon.Glowing()).Floating();
        // The icons float at 0.36 m, the star over the middle and the paw 0.14 m to its side. The
        // box keeps both the whole item, through its kind, and the item's interactable.
        box.With(new SurfaceMarker { SurfaceType = SurfaceType.Static, SurfaceMaterial = SurfaceMaterial.Fabric })
            .With(new TKind { stuffRewardedId = placement, rewardObject = item })
            .With(
                new RewardedPaidItemObject
                {
                    appearanceVFX = box.Burst(
                        "Confetti",
                        ParticleLook.Star,
                        Palette.Lemon,
                        count: 30,
                        speed: 2,
                        size: 0.1f
                    ),
                    parentGlowVFX = Glow(box),
                    iconTransform = Icon(box, star, new(0, Size + 0.1f, 0)),
                    adIconObject = Icon(box, Paw(), new(0.14f, Size + 0.1f, 0)),
                    rewardName = item.SceneObject.Name,
                    _rewardObjectInteractable = item.Get<RewardObjectInteractable>(),
                }
            );
        return holder;
    }

    /// <summary>What opens it.</summary>
    private static Model Paw() => new Model().Add(Pawprint(0.08f, 0.015f), Palette.Orange.Glowing()).Floating();

    /// <summary>
    /// The point is returned and the picture hangs below it, so whoever moves the icon and the
    /// component that shrinks the picture each have a transform of their own.
    /// </summary>
    private static Transform Icon(Prop box, Model picture, Vector3 at)
    {
        var icon = box.Point("Icon", at);
        picture.ToObject("Picture", icon.SceneObject).Add<ShrinkingNearEye>();
        return icon;
    }

    private static ParticleSystem Glow(Prop box)
    {
        var glow = box.Point("Glow", Vector3.Up * Size / 2).SceneObject;
        glow.Add(new ParticleRenderer(ParticleLook.Star));
        // Ten a second that live one second keep about ten stars round the box. Each grows from
        // nothing to full size in 0.3 seconds and shrinks to nothing again, so none pops in or
        // out.
        return glow.Add(
            new ParticleSystem
            {
                RateOverTime = 10,
                Shape = EmitterShape.Sphere(Size),
                StartColour = Palette.Lemon,
                StartSpeed = 0.08f,
                StartLifetime = 1,
                StartSize = (0.02f, 0.05f),
                SizeOverLife = Curve.Smooth((0, 0), (0.3f, 1), (1, 0)),
            }
        );
    }
}
