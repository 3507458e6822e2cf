/*
 * Exercises a sliding watch, a removable wall, a key that appears, a colour-changing button and a
 * trigger area, each in a small game that its test builds and disposes. A test wires a component's
 * fields by hand, puts it on a bare prop, often the box made by Card, and drives it through its
 * public methods or the player. Where an effect takes time, the test lets the game run before it
 * asserts. Events are gathered in a list called heard, so their order and number are checked
 * together.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Dormant.Spare;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Doors;
using Housecat.Game.Props.Locks;
using Housecat.Game.World.Areas;
using Housecat.Game.World.Effects;
using Housecat.Game.World.Presence;
using Housecat.Testing;

namespace Housecat.Game.Tests.Interaction;

public sealed class LocationTests
{
    [Fact]
    public void The_big_watch_finishes_each_slide_and_then_follows_the_cat_unless_it_is_blocked()
    {
        var watch = new BigWatch { IsWatchBlocked = true };
        using var game = new CatGame(scene =>
        {
            // The area sits 3 m to the side of the watch, so standing the cat at the area or at
            // the origin switches presence without touching the watch.
            var area = Prop.Named("Dormer")
                .With(watch._dormerArea = new DistanceCheckArea { AreaFormType = AreaFormType.Sphere });
            scene.Put(area, 3, 0, 0);
            watch._pffAnimation = new TextureSheetAnimation { _columns = 2, _rows = 2 };
            scene.Put(Card("Watch").With(watch._pffAnimation).With(watch), 0, 2, 5);
        });
        var heard = new List<string>();
        watch.OnWatchStartOpen += () => heard.Add("open");
        // The Z position is captured at the moment closing starts, which shows how far the slide
        // had got. Replace keeps the text the same in cultures that write a decimal comma.
        watch.OnWatchStartClose += () => heard.Add($"close from {watch.Transform.Position.Z:0.00}".Replace(',', '.'));

        game.Player.StandAt(new(3, 0, 0)).Wait(0.5f);
        Assert.True(watch.IsCatInArea);
        Assert.Empty(heard);

        // The cat is already inside, so unblocking alone gives no new entry to react to, and the
        // test opens the watch itself. The cat then leaves at once, yet closing starts from 6.00,
        // a full metre from the starting 5, so the opening slide was not cut short.
        watch.IsWatchBlocked = false;
        watch.OpenWatch();
        game.Player.StandAt(Vector3.Zero).Wait(2.5f);

        Assert.Equal(["open", "close from 6.00"], heard);
        Near.Equal(new Vector3(0, 2, 5), watch.Transform.Position);
    }

    [Fact]
    public void A_removed_wall_lets_things_through_at_once_and_fades_in_ten_seconds()
    {
        using var game = new FixtureGame();
        var card = Card("Wall").Tagged<BoxCollider>();
        var wall = card.SceneObject.Add(
            new InvisibleWall { Renderers = [card.Renderer], Colliders = [card.Get<BoxCollider>()] }
        );
        game.Spawn(card);

        wall.DisableWall();
        Assert.False(card.Get<BoxCollider>().Enabled);

        // The collider was off in the same frame, but the material needs time: _Distance must
        // reach 100 after 10 s, give or take 0.1, and the 11 s limit leaves room for that
        // tolerance.
        Assert.Equal(
            10f,
            game.RunUntil(() => card.Renderer.Material.GetFloat("_Distance") == 100f, withinSeconds: 11),
            0.1f
        );
    }

    [Fact]
    public void The_coin_key_appears_when_its_holder_comes_back()
    {
        using var game = new FixtureGame();
        var holder = Prop.Named("Holder");
        var key = holder.Point("Key").SceneObject;
        key.SetActive(false);
        game.Spawn(holder.With(new CoinKeyEnabler { coinKey = key }));
        Assert.False(key.IsActiveSelf);

        // Spawning the holder left the key hidden, so it takes a later off and on to show it. The
        // null parent below proves that the key is also detached from its holder.
        holder.SceneObject.SetActive(false);
        holder.SceneObject.SetActive(true);

        Assert.Equal((true, null), (key.IsActiveInHierarchy, key.Parent));
    }

    [Fact]
    public void A_buttons_colour_follows_its_state_and_hovering_shows_only_at_rest()
    {
        using var game = new FixtureGame();
        var (button, card) = (ControlTests.PushButton(), Card("Face"));
        var colours = new ButtonColorChanger
        {
            _buttonLinear = button,
            _buttonRenderers = [card.Renderer],
            _baseFirstColorRegular = Colour.White,
            _hoverFirstColorRegular = Colour.Blue,
            _pressedFirstColorRegular = Colour.Red,
            _inactiveFirstColorRegular = Colour.Black,
        };
        game.Scene.Mount("Button", new ArticulationBody(), Vector3.One, Vector3.Zero, button, colours);
        game.Spawn(card);

        (Action Act, Colour Shown)[] steps =
        [
            (button.SetButtonHover, Colour.Blue),
            (() => button.ChangeStateController(1), Colour.Red),
            (button.SetButtonUnhover, Colour.Red),
            (() => button.ChangeStateController(0), Colour.White),
            ((Action)button.SetButtonHover + (() => colours.ChangeActiveColor(false)), Colour.Black),
            (button.SetButtonHover, Colour.Black),
        ];
        // The steps share one button and build on each other, so their order matters. Unhovering
        // while pressed keeps red, and hovering after ChangeActiveColor(false) keeps black.
        foreach (var (act, shown) in steps)
        {
            act();
            game.RunSeconds(0.2f);
            Assert.Equal(shown, card.Renderer.Material.Colour);
        }
    }

    [Fact]
    public void An_area_tells_of_a_thing_that_falls_through_it()
    {
        // The toy has to be on a layer in this mask to be noticed. It starts 1 m above the area
        // and falls through, which must give exactly one entry and one exit.
        var area = new Area { _dynamicObjectsLayer = LayerMask.Of(GameLayers.Dynamic) };
        var heard = new List<string>();
        area.OnObjectInArea += (_, marker) => heard.Add($"{marker.SceneObject.Name} in");
        area.OnObjectLeaveArea += (_, marker) => heard.Add($"{marker.SceneObject.Name} out");
        using var game = new CatGame(scene =>
        {
            scene.Put(Prop.Named("Area").With(area), 2, 1, 0);
            scene.Put(Fixtures.Toy(), 2, 2, 0);
        });

        game.RunSeconds(1);

        Assert.Equal(["Toy in", "Toy out"], heard);
    }

    private static Prop Card(string name) => Prop.Named(name).Looks(Shapes.Box(1, 1, 0.1f), Palette.Cream);
}
