/*
 * Builds water guns that are loaded with a mug. Gun makes the model, body, moving parts and jet,
 * then hands them to one WaterGun component, calling AddMugSocket on the way for the socket that
 * holds the mug. The hair-growing gun is the same gun with another colour and name, plus a painter
 * and a tag. The muzzle and seat positions are shared by looks, jet and socket, so that they move
 * together.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Joints;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Props.MovedParts;
using Housecat.Game.Props.Pranks.Hair;
using Housecat.Game.Props.SpringSockets;
using Housecat.Game.Props.WaterGuns;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Painting;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Toys that squirt while they are squeezed.</summary>
public static class WaterGuns
{
    /// <summary>A mug put or dropped on it loads it. It comes off again for another one, or once it is empty.</summary>
    public static Prop WaterGun() => Gun(Palette.SpringGreen);

    /// <summary>A water gun whose jet grows hair on a character who has a hair mask.</summary>
    public static Prop HairGrowingGun() =>
        Gun(Palette.Pink)
            .Renamed("Hair-growing gun")
            .With(new WorldspacePainter { Category = PaintableCategory.Hair, brushSize = 0.09f })
            .Tagged<HairGrower>();

    private static Prop Gun(Colour barrel)
    {
        // The seat is where the mug rests and the muzzle is where the water leaves, along +Z.
        var (seat, muzzle) = (new Vector3(0, 0.135f, 0), new Vector3(0, 0.1f, 0.2f));
        // The two rings are centred on z = 0.17 and spaced 0.04 apart, so they sit at 0.15 and
        // 0.19. The round plate is 0.012 thick and starts that much below the seat, so its top is
        // level with it. The solid block stops 2 mm lower still, at 0.133.
        var model = new Model()
            .Add(Body(), barrel)
            .Add(Rod(muzzle.WithZ(0.1f), muzzle, 0.017f, sides: 16), Palette.Plum)
            .Add(Torus(0.018f, 0.008f).Facing().At(muzzle.WithZ(0.17f)).Row(2, z: 0.04f), Palette.Orange)
            .Add(
                Blob(0.034f, 0.1f, 0.05f, squareness: 0.3f, sides: 16).Turned(x: 12).At(0, 0.055f, -0.075f),
                Palette.Plum
            )
            .Add(Cylinder(0.014f, 0.07f, sides: 14).At(0, 0.005f, 0.08f), Palette.Plum)
            .Add(Box(0.09f, 0.014f, 0.22f, round: 0.006f), Palette.Orange)
            .Add(Cylinder(0.05f, 0.012f, round: 0.004f).At(y: seat.Y - 0.012f), Palette.Orange)
            .Glossy()
            .Solid(Block(0.1f, seat.Y - 0.002f, 0.26f));
        var gun = Prop.Named("Water gun")
            .Looks(model)
            .Body(1.5f, InteractionObject.Figure)
            .Grabbable(grip: new(0, 0.075f, -0.1f))
            .Leaning(-4, turn: 4);

        // A torpedo, blunt behind.
        Shape Body() =>
            Lathe(
                    [
                        (0, -0.12f),
                        (0.024f, -0.116f),
                        (0.034f, -0.1f),
                        (0.038f, -0.05f),
                        (0.039f, 0.02f),
                        (0.032f, 0.08f),
                        (0.021f, 0.115f),
                        (0, 0.118f),
                    ],
                    sides: 24
                )
                .Turned(x: 90)
                .Scaled(1.05f, 0.92f, 1)
                .At(y: muzzle.Y);

        // The trigger is a part of its own, not a shape in the model, because WaterGun moves it.
        var trigger = gun.Part(
            "Trigger",
            new Model().Add(Box(0.014f, 0.035f, 0.012f, round: 0.005f), Palette.Lemon.Glossy()).Floating(),
            new(0, 0.035f, -0.025f)
        );
        // The bung fills the empty seat and is given to WaterGun as the thing to switch off when a
        // mug is attached.
        var bung = gun.Part("Bung", new Model().Add(Dome(0.022f), Palette.Lemon.Glossy()).Floating(), seat);
        // The muzzle points along +Z as the jet does, so the jet needs no turn.
        var jet = gun.AddJet(muzzle, LiquidMaterials.Water, speed: 9, radius: 0.011f, frames: 30);
        // The jet's transform, flow and hit effect all come from the one jet above. The trigger
        // travels between two points on the gun, from its built place at z = -0.025 to 0.018
        // further back, at -0.043.
        return gun.With(
            new WaterGun
            {
                _hitLayer = Pouring.Wettable,
                _maxRecoilForce = 4,
                _maxHitForce = 12,
                _surfaceMarker = gun.Marker,
                _shotPoint = jet.Transform,
                _liquidFlow = jet,
                _hitFxes = [jet.HitFx],
                _magSocket = AddMugSocket(gun, seat),
                _deactivateOnMagAttach = bung,
                _trigger = new LerpableTransform
                {
                    _transform = trigger.Transform,
                    _from = gun.Point("Trigger out", trigger.Transform.LocalPosition),
                    _to = gun.Point("Trigger in", trigger.Transform.LocalPosition + Vector3.Back * 0.018f),
                },
            }
        );
    }

    /// <summary>On the gun's own body, so that the two rest and fall together.</summary>
    private static SpringSocket AddMugSocket(Prop gun, Vector3 seat)
    {
        // The joint's anchor, the attach point and the offset must all be the seat, or the mug
        // would be drawn to one place and held at another. IgnoreColliders is gathered here, so
        // the gun's colliders must exist before this is called. Radius is kept below
        // DetachDistance, 0.26 against 0.45, so that a mug is not let go as soon as it is caught.
        var socket = gun.With(new SixAxisJoint { Anchor = seat, SecondaryAxis = Vector3.Forward })
            .Tagged<WatergunMagSpringSocketSound>()
            .SceneObject.Add(
                new SpringSocket
                {
                    Type = SpringSocket.SocketType.WaterPistolMag,
                    AttachPoint = gun.Point("Mug seat", seat, SpringSockets.Downwards),
                    Layers = LayerMask.Of(GameLayers.Dynamic),
                    Offset = seat,
                    Radius = 0.26f,
                    DetachDistance = 0.45f,
                    LimitPullingIn = false,
                    SpringAngular = 20,
                    DamperAngular = 1,
                    IgnoreColliders = gun.SceneObject.GetAll<Collider>(),
                }
            );
        // The place goes on a child object and needs the finished socket, so it is made last.
        new SceneObject("Place", gun.SceneObject).Add(new SpringPlace { _socket = socket, _swaps = true });
        return socket;
    }
}
