/*
 * Builds the wall map and wires its buttons. Places lists what is on it, and Make passes the names
 * and positions to TownChart for the picture and then has AddPoint set a button at each of the
 * same positions. A place has either a building, and then a scene to go to, or only a drawing.
 * AddPoint gives the button its look, its lock, its answer when locked and, for a place with a
 * building, the transition to its scene. The house starts open and the rest locked.
 */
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
    /// <summary>
    /// Half the width, like the chart's picture of 2048 by 1024, which would otherwise be
    /// stretched.
    /// </summary>
    private const float Height = 1.1f;
    private const float Board = 0.04f;
    /// <summary>
    /// The labels' distance and the gaps in the trails on the chart are fitted to this size.
    /// </summary>
    private const float ButtonRadius = 0.1f;

    /// <summary>A button's front is its top, so what faces the cat from the map lies on its back there.</summary>
    private static readonly Matrix4x4 OntoButton = Matrix4x4.CreateFromQuaternion(Quaternion.Euler(90, 0, 0));

    /// <summary>The story's places come first, in its order.</summary>
    private static Place[] Places() =>
        [
            new("House", 50, 35, new MapPointHouseTag(), SceneType.GrannyHouseScene, TownModels.House()),
            new("Garage", 36, 35, new MapPointGarageTag(), SceneType.GrannyGarageScene, TownModels.Garage()),
            new("Street", 43, 17, new MapPointStreetTag(), SceneType.OutsideScene, TownModels.Street()),
            new("Butcher", 59, 18, new MapPointButcherTag(), SceneType.ButcherShopScene, TownModels.Butcher()),
            new("Mill", 22, 33, new MapPointMillTag(), Drawing: Landmarks.Mill),
            new("Glacier", 10, 13, new MapPointGlacierTag(), Drawing: Landmarks.Glacier),
            new("Rocket", 27, 14, new MapPointRocketTag(), Drawing: Landmarks.Rocket),
            new("Beach", 69, 36, new MapPointBeachTag(), Drawing: Landmarks.Beach),
            new("Lighthouse", 78, 15, new MapPointLightHouseTag(), Drawing: Landmarks.Lighthouse),
            new("Submarine", 89, 35, new MapPointSubmarineTag(), Drawing: Landmarks.Submarine),
        ];

    public static Prop Make()
    {
        // Listed once and used for both picture and buttons, which keeps them in step. Each call
        // makes new tags and models, and every tag goes to one button.
        var places = Places();
        var chart = TownChart.Paint([.. places.Select(place => (place.Name, place.X, place.Y))]);
        // The board lies between depth 0, at its back, and -0.04. The chart sits 2 mm in front of
        // it, so that the two surfaces don't flicker through each other.
        var map = Prop.Named("Map")
            .Looks(
                new Model()
                    .Solid(Box(Width + 0.1f, Height + 0.1f, Board).At(y: -0.05f, z: -Board / 2), Palette.Walnut)
                    .Add(Card(Width, Height).At(0, Height / 2, -Board - 0.002f), chart)
                    .Floating()
            )
            .Fixed();
        foreach (var place in places)
            AddPoint(map, place);
        return map;
    }

    private static void AddPoint(Prop map, Place place)
    {
        // From page units, counted from the upper left, to metres from the middle of the lower
        // edge. The house at (50, 35) comes to x = 0 and y = 1.1 - 0.77 = 0.33. Y is scaled by the
        // width as well, because a unit is equally long both ways.
        var at = new Vector3(
            place.X / Sketch.Width * Width - Width / 2,
            Height - place.Y / Sketch.Width * Width,
            -Board
        );
        // A building is set into its button by half its depth. Its lawn reaches 0.0295 m back,
        // which 0.03 m just hides; a flat drawing needs no such room.
        var thickness = place.IsKnown ? 0.03f : 0.008f;
        var button = map.PushButton(
            place.Name,
            new Model().Add(Cylinder(ButtonRadius, thickness, 0.006f), Colour.White),
            at,
            Links.OnFront,
            depth: 0.02f
        );
        // Starts 0.052 m below the button's middle, so that the building and its lawn sit within
        // the round.
        if (place.Building is { } building)
            button.Part("Building", new Model().Add(building, OntoButton).Floating(), new(0, thickness, -0.052f));

        var control = button.Get<ButtonLinear>();
        // The lock element is the drawing or the padlock, whichever the place calls for. It is
        // chosen by Drawing, while the rest goes by IsKnown, so a place needs exactly one of
        // Drawing and Building.
        var point = new SecretRoomMapPoint
        {
            _buttonLinear = control,
            _buttonColorChanger = button.SceneObject.Add(Colours(button, place)),
            _lockElements =
            [
                place.Drawing is { } drawing
                    ? button.Part("Hearsay", Hearsay(place.Name, drawing), Vector3.Up * (thickness + 0.001f))
                    : button.Part("Padlock", Padlock(), new(0.066f, thickness + 0.01f, -0.064f)),
            ],
        };

        // Nothing can unlock the house, so it is never locked: after a reset it is the way on.
        var isOpen = place.Scene == SceneType.GrannyHouseScene;
        // A hearsay place gets no transition, as it has no scene to lead to.
        if (place.IsKnown)
            point._transition = button.SceneObject.Add(
                new TransitionPhysicController
                {
                    _physicController = control,
                    _transitToScene = place.Scene,
                    IsActiveOnStart = isOpen,
                }
            );
        var answer = new Note(
            place.IsKnown ? "Padlocked! The tasks lead there." : "Only hearsay! No cat has found the way yet."
        )
        {
            _readingTime = 3,
        };
        button.With(place.Tag).With(point).With(answer);
        // The lock is looked up at each press and not when the map is made, so a place that has
        // been opened since stops giving this answer.
        button.Get<ButtonInteractable>().OnPressed += () =>
        {
            if (point.IsLocked)
                answer.Tell();
        };
        // The same yellow as the resting colour in Colours.
        button.Renderer.Material.Colour = Palette.Lemon;
        // A cat that runs up to the map must not be sent off by the place that it runs into.
        button.Get<ArticulationBody>().ExcludedLayers = LayerMask.Of(GameLayers.LocomotionBody);
        // Without the padlock, which an open place hides, and the page round a drawing.
        button.Get<OutlineRenderer>().RenderersToOutline = [button.Renderer];
        // Comes last, when the point has its transition, colours and lock element.
        point.SetState(isLocked: !isOpen);
    }

    private static ButtonColorChanger Colours(Prop button, Place place) =>
        new()
        {
            _buttonLinear = button.Get<ButtonLinear>(),
            _buttonRenderers = [button.Renderer],
            _baseFirstColorRegular = Palette.Lemon,
            _hoverFirstColorRegular = Palette.Lemon.Lighter(),
            _pressedFirstColorRegular = Palette.Orange,
            _inactiveFirstColorRegular = place.IsKnown ? Palette.Concrete : TownChart.Parchment,
        };

    /// <summary>
    /// Modelled lying on its back, as it rests on the button's top. The bow is shifted towards the
    /// button's upper edge, and the dark keyhole, 0.024 m high, stands 2 mm out of the body of
    /// 0.022 m.
    /// </summary>
    private static Model Padlock() =>
        new Model()
            .Add(Torus(0.02f, 0.006f).At(0, 0.01f, 0.024f), Palette.Charcoal)
            .Add(Box(0.064f, 0.022f, 0.05f, 0.008f), Palette.Brass)
            .Add(Cylinder(0.007f, 0.024f), Palette.Ink)
            .Floating();

    /// <summary>
    /// A square as wide as the button, with a round page on it. The cut-out material leaves the
    /// corners away.
    /// </summary>
    private static Model Hearsay(string name, Action<Sketch> drawing) =>
        new Model()
            .Add(Patch(ButtonRadius * 2, ButtonRadius * 2), Materials.CutOut(TownChart.Hearsay(name, drawing)))
            .Floating();

    /// <param name="X">In the units of the chart's page.</param>
    /// <param name="Drawing">Of a place that no scene shows.</param>
    private sealed record Place(
        string Name,
        float X,
        float Y,
        Component Tag,
        SceneType Scene = SceneType.None,
        Model? Building = null,
        Action<Sketch>? Drawing = null
    )
    {
        /// <summary>
        /// Decides the button's thickness, its answer, its inactive colour and whether it has a
        /// transition.
        /// </summary>
        public bool IsKnown => Building is not null;
    }
}
