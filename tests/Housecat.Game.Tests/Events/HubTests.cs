/*
 * Listens to the game's event collector and checks that the touch and grab of a broken piece, and
 * the cat's meow, are reported there. Handlers are attached before the deed, and the tests compare
 * the exact reports, so a doubled one fails as surely as a missing one.
 */
using Housecat.Content.Kit;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Events;
using Housecat.Game.Props.Breaking;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Tests.Events;

public sealed class HubTests
{
    [Fact]
    public void A_piece_of_a_broken_thing_is_heard_like_any_other_prop()
    {
        using var game = new CatGame(scene => scene.Put(Fixtures.Toy().Slices(2, Palette.Cream), 0, 0, 0.6f));
        var hub = game.Service<EnvironmentEventCollector>();
        var heard = new List<(string, SurfaceMarker)>();
        hub.OnSurfaceTouch += (_, marker) => heard.Add(("touch", marker));
        hub.OnSurfaceGrabbed += (_, marker) => heard.Add(("grab", marker));
        var toy = game.Thing("Toy");

        toy.Get<Breakable>().Break();
        game.Player.Wait(1).Interact(toy.Pieces[0].SceneObject);

        var piece = game.Held!.SurfaceMarker;
        // Both reports must carry the marker of the piece in the paw, with the touch before the
        // grab.
        Assert.Equal([("touch", piece), ("grab", piece)], heard);
    }

    [Fact]
    public void A_meow_is_heard_once()
    {
        using var game = new CatGame(_ => { });
        var meows = 0;
        game.Service<EnvironmentEventCollector>().OnCatMeow += () => meows++;

        game.Scene.Require<CatVoice>().PlayMeow();
        // The extra second gives a late repeat time to show up.
        game.RunSeconds(1);

        Assert.Equal(1, meows);
    }
}
