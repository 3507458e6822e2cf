using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Props.CatHoles;
using Housecat.Game.Props.Controls;
using Housecat.Toolkit.Outlines;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Locations.SecretRoom;

/// <summary>The map on the secret room's wall, with a button for each place. It stands on its lower edge.</summary>
internal static class TownMap
{
    // Metres.
    private const float Width = 2.2f;
    private const float Height = 1.1f;
    private const float Board = 0.04f;
    private const float ButtonRadius = 0.1f;

    /// <summary>The story's places come first, in its order.</summary>
    private static Place[] Places() =>
        [
            new("House", 50, 35, Landmarks.House, new MapPointHouseTag(), SceneType.GrannyHouseScene),
            new("Garage", 36, 35, Landmarks.Garage, new MapPointGarageTag(), SceneType.GrannyGarageScene),
            new("Street", 43, 17, Landmarks.Street, new MapPointStreetTag(), SceneType.OutsideScene),
            new("Butcher", 59, 18, Landmarks.Butcher, new MapPointButcherTag(), SceneType.ButcherShopScene),
            new("Mill", 22, 33, Landmarks.Mill, new MapPointMillTag()),
            new("Glacier", 10, 13, Landmarks.Glacier, new MapPointGlacierTag()),
            new("Rocket", 27, 14, Landmarks.Rocket, new MapPointRocketTag()),
            new("Beach", 69, 36, Landmarks.Beach, new MapPointBeachTag()),
            new("Lighthouse", 78, 15, Landmarks.Lighthouse, new MapPointLightHouseTag()),
            new("Submarine", 89, 35, Landmarks.Submarine, new MapPointSubmarineTag()),
        ];

    public static Prop Make()
    {
        var chart = Sketch.Paint(nameof(TownMap), 2048, 1024, Draw);
        var map = Prop.Named("Map")
            .Looks(
                new Model()
                    .Solid(Box(Width + 0.1f, Height + 0.1f, Board).At(y: -0.05f, z: -Board / 2), Palette.Walnut)
                    .Add(Card(Width, Height).At(0, Height / 2, -Board - 0.002f), chart)
                    .Floating()
            )
            .Fixed();
        foreach (var place in Places())
            AddPoint(map, place);
        return map;
    }

    private static void Draw(Sketch page)
    {
        page.Fill(Palette.SkyBlue)
            .Path("M0 0 H84 Q90 14 78 24 Q72 30 79 38 Q82 45 76 50 H0 Z", Palette.Butter)
            .Path("M0 0 H80 Q85 13 72 23 Q60 30 63 50 H0 Z", Palette.SpringGreen.Lighter())
            .Path("M0 0 H19 Q21 20 0 27 Z", Palette.Frost)
            .Path(
                "M50 35 H22 Q14 26 10 13 H27 L43 17 L36 35 M43 17 L59 18 L78 15 M59 18 L69 36 L50 35",
                Palette.Cream,
                1.4f
            )
            .Path("M88 8 q1.5 -2 3 0 t3 0 M90 22 q1.5 -2 3 0 t3 0 M86 47 q1.5 -2 3 0 t3 0", Palette.China, 0.5f)
            .Text("Where to, puss?", 50, 4.5f, 4.6f, Palette.Ink)
            .Text("Your tasks open padlocks.", 34, 47.2f, 2.9f, Palette.Ink);
        foreach (var (x, y) in new[] { (5f, 36f), (10f, 42f), (29f, 25f), (51f, 26f), (71f, 5f), (58f, 45f) })
            page.Tree(x, y, 2.2f, Palette.Leaf);
        foreach (var place in Places())
            page.Box(place.X - 6, place.Y + 5.2f, 12, 3.4f, Palette.China, 1.7f)
                .Text(place.Name, place.X, place.Y + 6.9f, 2.3f, Palette.Ink, maxWidth: 11);
    }

    private static void AddPoint(Prop map, Place place)
    {
        const float Thickness = 0.04f;

        var at = new Vector3(
            place.X / Sketch.Width * Width - Width / 2,
            Height - place.Y / Sketch.Width * Width,
            -Board
        );
        var button = map.PushButton(
            place.Name,
            new Model().Add(Cylinder(ButtonRadius, Thickness, 0.012f), Colour.White),
            at,
            Links.OnFront,
            depth: 0.02f
        );
        var picture = Sketch.Paint(
            (nameof(TownMap), place.Name),
            384,
            384,
            page => page.Outlined(Palette.Ink, 2, place.Draw)
        );
        button.Part(
            "Picture",
            new Model().Add(Patch(0.125f, 0.125f).At(y: Thickness + 0.001f), Materials.CutOut(picture)).Floating()
        );

        var control = button.Get<ButtonLinear>();
        var isBuilt = SceneCatalogue.Types.Contains(place.Scene);
        var point = new SecretRoomMapPoint
        {
            _buttonLinear = control,
            _buttonColorChanger = button.SceneObject.Add(Colours(button)),
            _lockElements =
            [
                isBuilt
                    ? button.Part("Padlock", Padlock(), new(0.062f, Thickness, -0.06f))
                    : button.Part("Road closed", RoadClosed(), Vector3.Up * (Thickness + 0.003f)),
            ],
        };

        // Nothing can unlock the house, so it is never locked: after a reset it is the way on.
        var isOpen = place.Scene == SceneType.GrannyHouseScene;
        if (isBuilt)
            point._transition = button.SceneObject.Add(
                new TransitionPhysicController
                {
                    _physicController = control,
                    _transitToScene = place.Scene,
                    IsActiveOnStart = isOpen,
                }
            );
        button
            .With(place.Tag)
            .With(point)
            .With(
                new LockedPlaceNote
                {
                    _point = point,
                    _button = button.Get<ButtonInteractable>(),
                    _text = isBuilt ? "Padlocked! The tasks lead there." : "Road closed! Nothing leads there yet.",
                }
            );
        button.Renderer.Material.Colour = Palette.Lemon;
        // A cat that runs up to the map must not be sent off by the place that it runs into.
        button.Get<ArticulationBody>().ExcludedLayers = LayerMask.Of(GameLayers.LocomotionBody);
        // Without the padlock, which an open place hides.
        if (isBuilt)
            button.Get<OutlineRenderer>().RenderersToOutline = [button.Renderer];
        point.SetState(isLocked: !isOpen);
    }

    private static ButtonColorChanger Colours(Prop button) =>
        new()
        {
            _buttonLinear = button.Get<ButtonLinear>(),
            _buttonRenderers = [button.Renderer],
            _baseFirstColorRegular = Palette.Lemon,
            _hoverFirstColorRegular = Palette.Lemon.Lighter(),
            _pressedFirstColorRegular = Palette.Orange,
            _inactiveFirstColorRegular = Palette.Concrete,
        };

    private static Model Padlock() =>
        new Model()
            .Add(Torus(0.02f, 0.006f).At(0, 0.01f, 0.024f), Palette.Charcoal)
            .Add(Box(0.064f, 0.022f, 0.05f, 0.008f), Palette.Brass)
            .Add(Cylinder(0.007f, 0.024f), Palette.Ink)
            .Floating();

    private static Model RoadClosed() =>
        new Model()
            .Add(
                Patch(0.22f, 0.07f).Turned(y: -15),
                Pictures.Sign("Road closed", Palette.Ink, Palette.SafetyYellow, aspect: 3.2f)
            )
            .Floating();

    /// <param name="X">In the units of the chart's page.</param>
    private sealed record Place(
        string Name,
        float X,
        float Y,
        Action<Sketch> Draw,
        Component Tag,
        SceneType Scene = SceneType.None
    );
}
