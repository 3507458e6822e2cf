/*
 * Plays the cat through putting parts in their places: a wheel on an axle, a lever in a socket, a
 * pipe in a board's cell and a salmon on a cutting spot. Each test builds its own game, picks the
 * part up by the player's own moves or hands it to the mouth, aims at the place and interacts
 * again. The result is then read from the place and from what the cat still holds, so a part must
 * both arrive and leave the paw or mouth.
 */
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.Pipes;
using Housecat.Game.Props.Showcases;
using Housecat.Game.Props.SpringSockets;

namespace Housecat.Game.Tests.Props;

public sealed class PartPlaceTests
{
    [Fact]
    public void A_spare_wheel_goes_onto_its_axle_with_the_key_that_took_it()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(Mowers.RideOn(needsRepair: true), 0, 0, 1.6f);
            scene.Put(Mowers.SpareSmallWheel(), 1.5f, 0, -0.6f);
        });
        var wheel = game.Scene.Require<SlotAttachable>();
        var slots = game.Scene.Require<AttachSlots>();
        // Single also demands that exactly one slot takes this wheel's type; a second match would
        // throw here.
        var slot = slots.Slots.Single(each => each.Type == wheel.Type);
        game.Player.StandBy(wheel.SceneObject).Interact();
        Assert.Equal(wheel.SceneObject, game.Held?.SceneObject);

        // Beside its ghost, which is in sight.
        game.Player.StandBy(slot.SlotTrigger!.Position, 0.7f).Turn(25).Interact();

        Assert.Equal((true, 1), (slot.IsAttached, slots.ComponentsCount));
        Assert.Null(game.Held);
    }

    [Fact]
    public void A_lever_from_the_mouth_can_be_taken_at_once_and_goes_from_there_into_its_socket()
    {
        // The inner Put runs first, as an argument, so the lever is in the scene before the crane
        // that is given it is built.
        using var game = new CatGame(scene =>
            scene.Put(Cranes.PlatformCrane(lostLever: scene.Put(Cranes.LostLever(), 2, 0.03f, 0.5f)), 0, 0, 2)
        );
        var mouth = game.Scene.Require<Mouth>();
        mouth.MouthAttach(game.Thing("Lost lever").SceneObject.GetInChildren<MouthAttach>()!);
        var lever = game.Thing("Lost lever").SceneObject;
        game.Player.Wait(1).Drop().Wait(1).Interact(lever);
        Assert.Equal(lever, game.Held?.SceneObject);
        game.Player.Drop();

        // The paw was emptied just above, so the lever can reach the socket only from the mouth.
        mouth.MouthAttach(lever.GetInChildren<MouthAttach>()!);
        game.Player.Wait(1).StandAt(new(0.58f, 0, 1.5f)).Interact(game.Thing("Lever socket").SceneObject).Wait(1);

        Assert.True(game.Thing("Lever socket").SceneObject.Get<ArticulationAttacher>()!.IsKeyAttached);
        Assert.False(mouth.IsObjectInMouth);
    }

    [Fact]
    public void A_pipe_goes_into_the_cell_that_the_cat_looks_at()
    {
        using var game = new CatGame(scene => scene.Put(PipeBoards.Waterworks(), 0, 0, 1.2f));
        // The board starts with some pieces plugged in, so both searches skip those: a loose piece
        // and an empty cell are needed, and First throws if there is none.
        var piece = game.Scene.FindAll<PipeSegment>().First(pipe => !pipe.Require<SpringPlug>().IsPlugged);
        var socket = game.Scene.FindAll<PipeSlot>().First(slot => !slot.Socket!.IsPlugged).Socket!;
        game.Player.Interact(piece.SceneObject);
        Assert.Equal(piece.SceneObject, game.Held?.SceneObject);

        // The cat stands level with the cell's X, 0.6 in front of the board at z = 1.2, so that
        // only the look chooses among neighbouring cells.
        game.Player.StandAt(new(socket.Transform.Position.X, 0, 0.6f))
            .LookAt(socket.Transform.Position)
            .Interact()
            .Wait(1);

        Assert.Equal(socket, piece.Require<SpringPlug>().Socket);
    }

    [Fact]
    public void A_salmon_in_the_paw_is_laid_where_its_ghost_is()
    {
        using var game = new CatGame(scene =>
        {
            var salmon = scene.Put(ButchersMeats.Salmon(Palette.Coral), 1.5f, 0.05f, 0.5f);
            scene.Put(Showcases.CuttingSpot(salmon), 0, 0, 1);
        });
        var fish = game.Scene.Require<ShowcaseFoodTag>();
        // Read before the fish is moved, so the last check compares it with where the empty place
        // was.
        var spot = game.Scene.Require<OpenPlace<ShowcaseFoodTag>>().Transform.Position;
        game.Player.StandBy(fish.SceneObject).Interact();
        Assert.Equal(fish.SceneObject, game.Held?.SceneObject);

        game.Player.StandAt(new(0, 0, 0.2f)).LookAt(spot).Interact().Wait(1);

        Assert.Null(game.Held);
        Assert.True(Vector3.Distance(spot, fish.Transform.Position) < 0.05f);
    }
}
