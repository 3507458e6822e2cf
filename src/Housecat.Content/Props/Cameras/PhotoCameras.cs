/*
 * Builds two kinds of instant camera with their cards, and a board to pose in front of. Both
 * cameras come from Build, where facesTheCat turns the body, the display and the lens, and adds a
 * portrait to the selfie kind. Build makes the parts first, since the initialiser of the
 * InstantCamera component reads them. The card in the slot is part of the camera, while the loose
 * cards belong to the set and wait, switched off, in a pool. Both sorts of card get their shape
 * from CardModel and their picture from AddPicture, so they look alike.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Graphics;
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Cameras;
using Housecat.Game.Props.Controls;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>
/// Instant cameras, one to a scene. The cat squeezes one to shoot, then puts it down and pulls out the card.
/// </summary>
public static class PhotoCameras
{
    internal const int Resolution = 256;
    /// <summary>
    /// Loose cards are made once, in Build, and the pool is given just these.
    /// </summary>
    private const int CardCount = 4;
    /// <summary>
    /// Half the depth of the body, whose faces lie at 0.04 and -0.04. The display and the lens are
    /// placed from it too.
    /// </summary>
    private const float Front = 0.04f;
    /// <summary>
    /// A card is 0.112 tall, so here it reaches from 0.004 to 0.116 and is hidden in the body,
    /// which is 0.12 high.
    /// </summary>
    private static readonly Vector3 Slot = new(0, 0.004f, 0);
    /// <summary>
    /// Here the card reaches from 0.115 to 0.227: its foot is still in the body, but the whole
    /// picture is clear of it.
    /// </summary>
    private static readonly Vector3 OutOfSlot = new(0, 0.115f, 0);

    /// <summary>It looks where the cat looks, and shows that on its back.</summary>
    public static Prop InstantCamera() => Build(facesTheCat: false);

    /// <summary>It looks at the cat, since nothing turns a held thing round.</summary>
    public static Prop SelfieCamera() => Build(facesTheCat: true);

    /// <summary>A painted board to be photographed against.</summary>
    public static Prop SelfieBackdrop() =>
        Prop.Named("Selfie backdrop")
            .Looks(
                new Model()
                    .Solid(Box(1.7f, 1.15f, 0.06f), Palette.Berry)
                    .Add(
                        Card(1.6f, 1.05f).At(0, 0.575f, -0.033f),
                        Sketch.Paint(nameof(SelfieBackdrop), 512, 336, DrawBackdrop)
                    )
                    .Add(Slab(Contours.Star(0.43f, 0.23f), 0.006f).At(z: -0.6f), Palette.Berry)
                    .Add(Slab(Contours.Star(0.36f, 0.18f), 0.009f).At(z: -0.6f), Palette.Lemon)
                    .Add(Slab(Contours.Star(0.2f, 0.1f), 0.012f).At(z: -0.6f), Palette.Butter)
            )
            .Fixed();

    private static Prop Build(bool facesTheCat)
    {
        var set = Prop.Named("Instant camera and cards");
        var facing = Quaternion.Euler(0, facesTheCat ? 180 : 0, 0);
        // The body is modelled with its lens towards -Z, but facing is meant for things that look
        // along +Z. So the turns are opposite: 180 here goes with a facing of 0, and 0 with a
        // facing of 180.
        var camera = Prop.Named("Instant camera")
            .Looks(new Model().Add(Body(), turn: facesTheCat ? 0 : 180))
            .JointedBody(1)
            .Grabbable(grip: new(0.02f, 0, -0.01f))
            .Under(set);
        // Unlike display and lens, the shutter and the card are not turned by facing. They stay
        // where the cat expects them on both cameras.
        var button = camera.BareButton(
            "Shutter",
            new Model().Add(Cylinder(0.011f, 0.012f, 0.003f), Palette.Tomato.Glossy()),
            new(0.062f, 0.118f, -0.018f),
            depth: 0.006f
        );
        var display = camera.Part(
            "Display",
            new Model().Add(Card(0.088f, 0.088f), new Material(BuiltInShaders.Unlit, Colour.Black)).Floating(),
            facing * new Vector3(0, 0.062f, -Front - 0.003f)
        );
        // The offset above only moved the display to the other side. Without this turn, that of
        // the selfie camera would show its front to the inside of the body.
        display.Transform.LocalRotation = facing;

        // At 0.08 from the middle it is just beyond the glass, so the camera's own body doesn't
        // block the view. For a selfie camera this comes to z = -0.08.
        Prop lens = camera.Point("Lens", facing * new Vector3(0, 0.06f, Front + 0.04f), facing).SceneObject;
        // The camera is disabled, so it doesn't draw on its own. Its mask keeps the overlay and
        // the interface out of the photos.
        lens.Tagged<SideCameraPoint>()
            .Point("View")
            .SceneObject.Add(
                new Camera
                {
                    Enabled = false,
                    CullingMask = LayerMask.All.Without(GameLayers.Overlay, GameLayers.Interface),
                }
            );

        // Four to one, like the 0.084 by 0.021 label it is painted on, so the letters are not
        // stretched.
        var hint = Sketch.Paint(
            "Card in the slot",
            256,
            64,
            page =>
                page.Fill(Palette.China)
                    .Text("Put me down,", 50, 7, 9, Palette.Berry)
                    .Text("then pull!", 50, 18, 9, Palette.Berry)
        );
        // The label ends 0.023 above the card's foot, and the picture begins at 0.024, so neither
        // covers the other.
        var card = camera.Part(
            "Card in the slot",
            CardModel().Add(Card(0.084f, 0.021f).At(0, 0.0125f, -0.002f), hint).Floating(),
            Slot
        );
        var picture = AddPicture(card);
        // It has a body of its own, and a kinematic one, so that gravity doesn't pull it out of
        // the slot. At first the mouth can't grab it; its marker is handed to the InstantCamera
        // below.
        card.With(new Rigidbody { IsKinematic = true })
            .Tagged<SeparateRigidbodyTag>()
            .Tagged<StableGrabPhysicTag>()
            .With(new SurfaceMarker { SurfaceType = SurfaceType.Dynamic, CanBeMouthGrabbed = false })
            .Grabbable();
        var pulled = camera.Point("Card out", OutOfSlot);
        // The loose cards are made while this initialiser runs. The point where the card comes out
        // is passed twice, as the end of its slide and as _photoCardTransform, so moving it
        // changes both.
        var logic = camera.SceneObject.Add(
            new InstantCamera
            {
                _instantCameraSurfaceMarker = camera.Marker,
                _shootButton = button.Get<ButtonLinear>(),
                _displayRenderer = display.Renderer,
                _resolutionPhoto = Resolution,
                _spherecastPoint = lens.Transform,

                // It clears the floor, where clutter would use up the five hits.
                _spherecastRadius = 0.15f,

                // Beyond that, nobody could tell what is in the picture.
                _spherecastMaxDistance = 3,
                _raycastMask = GameLayers.Scenery | LayerMask.Of(GameLayers.Dynamic, GameLayers.Character),
                _photoCardTransform = pulled,
                _photoCardLerp = new()
                {
                    _transform = card.Transform,
                    _from = camera.Point("Card in", Slot),
                    _to = pulled,
                },
                _photoSquare = picture,
                _photoCardSurfaceMarker = card.Marker,
                _alphaDuration = 2,
                _photoCardObjectPool = set.SceneObject.Add(
                    new PhotocardObjectPool
                    {
                        _photocards = [.. Enumerable.Range(0, CardCount).Select(_ => LooseCard(set))],
                    }
                ),
            }
        );
        // This has to follow the InstantCamera, which the activator refers to.
        if (facesTheCat)
            lens.With(new SelfieActivator { InstantCamera = logic, SelfiePhotoMesh = AddPortrait(lens) });
        return set;
    }

    /// <summary>With its lens towards -Z.</summary>
    private static Model Body() =>
        new Model()
            .Solid(Box(0.16f, 0.12f, Front * 2, 0.016f), Palette.Mint)
            .Add(Box(0.163f, 0.028f, Front * 2 + 0.003f, 0.012f), Palette.China)
            .Add(Box(0.1f, 0.1f, 0.006f, 0.003f).At(0, 0.012f, Front - 0.001f), Palette.Charcoal)
            .Add(Box(0.104f, 0.003f, 0.012f, 0.001f).At(y: 0.119f), Palette.Ink)
            // Ribs for the paw behind, and the lamp of its battery.
            .Add(Box(0.016f, 0.0035f, 0.004f, 0.001f).Row(6, y: 0.008f).At(-0.0645f, 0.064f, Front), Palette.China)
            .Add(Dome(0.004f, sides: 10).Turned(x: 90).At(0.0645f, 0.1f, Front), Palette.Lemon)
            .Add(Cylinder(0.04f, 0.02f, 0.005f).Facing().At(0, 0.06f, -Front), Palette.China)
            .Add(Cylinder(0.029f, 0.028f, 0.003f).Facing().At(0, 0.06f, -Front), Palette.Charcoal)
            .Add(Dome(0.02f).Scaled(1, 0.4f, 1).Facing().At(0, 0.06f, -Front - 0.027f), Palette.Cobalt)
            .Add(Box(0.028f, 0.018f, 0.006f, 0.003f).At(0.053f, 0.09f, -Front), Palette.Butter)
            .Add(Box(0.018f, 0.018f, 0.006f, 0.003f).At(-0.055f, 0.09f, -Front), Palette.Ink)
            .Glossy();

    /// <summary>
    /// What collides is 0.008 thick, though the card that is seen has only 0.003.
    /// </summary>
    private static Model CardModel() =>
        new Model()
            .Add(Box(0.094f, 0.112f, 0.003f, 0.001f), Palette.China)
            .Solid(Block(0.094f, 0.112f, 0.008f))
            .Floating();

    /// <summary>
    /// The card's face is at -0.0015, so at -0.002 the picture lies just in front of it. In the
    /// same plane they would flicker.
    /// </summary>
    private static MeshRenderer AddPicture(Prop card) =>
        card.Part(
            "Picture",
            new Model().Add(Card(0.082f, 0.082f), PaintLooks.Photo()).Floating(),
            new(0, 0.065f, -0.002f)
        ).Renderer;

    private static Photocard LooseCard(Prop set)
    {
        var card = set.Part("Photo card", CardModel());
        var picture = AddPicture(card);
        // Body has to come first, because the next line reads the card's Rigidbody. The card stays
        // out of the scene until something activates it.
        card.Body(0.3f).Grabbable(grip: new(0.02f, 0, 0)).SceneObject.SetActive(false);
        return card.SceneObject.Add(new Photocard { _renderer = picture, _rb = card.Rigidbody });
    }

    /// <summary>It faces the lens, so the player, who is behind it, never sees it.</summary>
    private static MeshRenderer AddPortrait(Prop lens)
    {
        // The page is not filled, so what surrounds the cat stays clear and the cut-out material
        // leaves it away. The oval is centred on the lower edge, and only its upper half shows, as
        // shoulders behind the face.
        var face = Sketch.Paint(
            nameof(PhotoCameras),
            256,
            256,
            page => page.Oval(50, 100, 30, 32, Palette.Ginger.Darker(0.1f)).CatFace(50, 56, 32, Palette.Ginger)
        );
        // At 0.07 wide and 0.06 away, it takes up about 60 degrees of what the lens sees.
        var portrait = lens.Part(
            "Portrait",
            new Model().Add(Card(0.07f, 0.07f), Materials.CutOut(face)).Floating(),
            new(0, 0, 0.06f)
        );
        portrait.Tagged<StableGrabLayerTag>().Shadowless();
        // Hidden to begin with. The SelfieActivator gets this renderer.
        portrait.Renderer.Enabled = false;
        return portrait.Renderer;
    }

    /// <summary>
    /// The page is 100 units wide and, at 512 by 336, about 65.6 high, with y running down.
    /// </summary>
    private static void DrawBackdrop(Sketch page)
    {
        page.Fill(Palette.SkyBlue, Palette.Frost);
        foreach (
            var (i, colour) in (
                (Colour[])[Palette.Tomato, Palette.Orange, Palette.Lemon, Palette.Mint, Palette.Lavender]
            ).Index()
        )
            page.Circle(50, 62, 42 - i * 4, colour, outline: 4.2f);
        // Drawn after the rainbow, the clouds cover its feet at the lower edge.
        page.Cloud(6, 66, 17)
            .Cloud(24, 65, 13)
            .Cloud(94, 66, 17)
            .Cloud(76, 65, 13)
            .Cloud(14, 58, 16)
            .Cloud(86, 58, 16)
            .Heart(9, 24, 5, Palette.Berry)
            .Heart(91, 22, 4, Palette.Pink)
            .Outlined(Palette.China, 1.2f, art => art.Text("SELFIE SPOT", 50, 9, 11, Palette.Berry));
    }
}
