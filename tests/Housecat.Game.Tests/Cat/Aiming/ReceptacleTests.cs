/*
 * Plays small scenes in which the cat carries things to a lock or a toaster, and checks what the
 * receptacle accepts, where the accepted thing comes to rest and what is refused. The callback
 * given to CatGame builds the props before play starts; afterwards the tests fetch them by name or
 * type. The chained player calls form the scenario, so their order matters: the paw has to be
 * emptied before it can take the next thing. Acceptance shows as an empty paw and a matching
 * position, refusal as a missing prompt or a paw that is still full.
 */
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Toasters;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Surfaces;
using Housecat.Testing;

namespace Housecat.Game.Tests.Cat.Aiming;

public sealed class ReceptacleTests
{
    [Fact]
    public void A_lock_takes_one_of_its_keys_refuses_a_second_and_gives_the_first_back()
    {
        using var game = new CatGame(scene =>
        {
            // The keys come before the lock because its _keyAttachers list is read from their
            // ArticulationAttacher components, which Key has already added.
            Prop[] keys = [scene.Put(Key("First"), -0.5f, 0.05f, 0), scene.Put(Key("Second"), 0.5f, 0.05f, 0)];
            scene.Put(Fixtures.Toy(), 0, 0, -0.5f);
            var body = Prop.Named("Lock")
                .With(new BoxCollider { Size = new(0.2f) })
                .With(new ArticulationBody { IsImmovable = true });
            // The body needs its own variable because the seat is a point on that same body. With
            // the body at height 0.35 and the seat 0.2 above it, an accepted key hangs at 0.55.
            body.With(new SurfaceMarker { SurfaceType = SurfaceType.Static })
                .With(
                    new ArticulationAttacher
                    {
                        _attacherLogicType = AttacherLogicType.TriggerBasedLock,
                        _keyAttachers = [.. keys.Select(key => key.Get<ArticulationAttacher>())],
                        _lockTransform = body.Point("Seat", Vector3.Up * 0.2f),
                    }
                )
                .Tagged<AttacherInteractable>();
            scene.Put(body.OnLayer(GameLayers.Dynamic), 0, 0.35f, 0.6f);
        });
        var (first, theLock) = (game.Thing("First"), game.Thing("Lock").Get<ArticulationAttacher>());

        // The toy is not among the lock's key attachers, so aiming at the lock with it in the paw
        // must offer nothing.
        game.Player.Interact(game.Thing("Toy").SceneObject).LookAt(theLock);
        Assert.False(game.ShowsPrompt);

        // Turning round first makes the toy fall away from the lock.
        game.Player.Turn(180).Drop().Interact(first.SceneObject).Interact(theLock);
        Assert.Null(game.Held);
        Near.Equal(theLock.LockTransform.Position, first.Transform.Position, 0.005f);

        // The second key is on the list too, so it can only be refused because the seat is taken.
        // Both sides are checked: the paw keeps Second and the lock keeps First.
        game.Player.Interact(game.Thing("Second").SceneObject).Interact(theLock);
        Assert.Equal(("Second", "First"), (game.Held?.SceneObject.Name, theLock.CurrentKey?.SceneObject.Name));

        // With an empty paw, the same interaction takes the key out. The second's wait lets it
        // travel to the paw before its distance from the eyes is measured.
        game.Player.Turn(90).Drop().Interact(theLock).Wait(1);
        Assert.Equal(
            ("First", false, true),
            (game.Held?.SceneObject.Name, theLock.IsKeyAttached, first.Marker.IsGrabbed)
        );
        Assert.InRange(Vector3.Distance(first.Transform.Position, game.Player.Eyes.Position), 0.1f, 0.5f);

        // A key that was still tied to the lock would hang at about 0.55 instead of reaching the
        // floor.
        game.Player.Turn(-90).Drop().Wait(1);
        Assert.InRange(first.Transform.Position.Y, 0f, 0.1f);
    }

    [Fact]
    public void A_toaster_takes_its_own_bread_while_it_has_a_free_slot()
    {
        using var game = new CatGame(scene =>
        {
            Prop[] slices =
            [
                scene.Put(Fixtures.Toy("White"), -0.5f, 0, 0),
                scene.Put(Fixtures.Toy("Brown"), 0.5f, 0, 0),
            ];
            var toaster = Prop.Named("Toaster").With(new BoxCollider { Size = new(0.3f) }).OnLayer(GameLayers.Dynamic);
            // The slot lies 0.15 above a toaster whose centre is put at 0.15, which gives the
            // height of 0.3 expected for the slice below.
            var slot = toaster.Point("Slot", Vector3.Up * 0.15f).SceneObject;
            slot.Add(new ToasterHole { trackInHolePoint = toaster.Point("Probe", Vector3.Up * 0.2f) });
            scene.Put(
                toaster.With(new ToasterInteractable { breadSurfaces = [.. slices.Select(slice => slice.Marker)] }),
                0,
                0.15f,
                0.6f
            );
        });
        var toaster = game.Thing("Toaster").SceneObject;

        game.Player.Interact(game.Thing("White").SceneObject).Interact(toaster);
        Near.Equal(new Vector3(0, 0.3f, 0.6f), game.Thing("White").Transform.Position, 0.01f);

        // Brown is among the bread surfaces as well, so the one occupied slot is what keeps it in
        // the paw.
        game.Player.Interact(game.Thing("Brown").SceneObject).Interact(toaster);
        Assert.Equal(("Brown", false), (game.Held?.SceneObject.Name, game.ShowsPrompt));
    }

    [Fact]
    public void A_toasters_slot_takes_a_biscuit_but_no_bun()
    {
        using var game = new CatGame(scene =>
        {
            scene.Put(Pantry.Cookie(), -0.5f, 0, 0);
            scene.Put(BurgerParts.BottomBun(), 0.5f, 0, 0);
            scene.Put(Toasters.Toaster(), 0, 0.15f, 0.5f);
        });
        var slot = game.Scene.Find<ToasterHole>()!.Transform;

        // The bun is tried while the slot is still empty, so a missing prompt means that the bun
        // itself is unsuitable.
        game.Player.Interact(game.Thing("Bottom bun").SceneObject).LookAt(slot);
        Assert.False(game.ShowsPrompt);

        game.Player.Turn(90).Drop().Interact(game.Thing("Biscuit").SceneObject).Interact(slot).Wait(0.5f);
        Assert.Null(game.Held);
        Assert.InRange(Vector3.Distance(slot.Position, game.Thing("Biscuit").Transform.Position), 0, 0.06f);
    }

    /// <summary>
    /// Builds a key whose collider sits on a child point while the articulation body is on the
    /// root. The activity controller is added first because the attacher needs a reference to it.
    /// </summary>
    private static Prop Key(string name)
    {
        var key = Prop.Named(name).With(new ArticulationBody { Mass = 0.2f });
        key.Point("Bit").SceneObject.Add(new BoxCollider { Size = new(0.05f) });
        var activity = key.SceneObject.Add(
            new ObjectActivityController { forceUseMatchAnchors = true, IsCatPresensDependent = false }
        );
        return key.With(new SurfaceMarker { SurfaceType = SurfaceType.Dynamic })
            .With(
                new ArticulationAttacher { _attacherLogicType = AttacherLogicType.Key, activityController = activity }
            )
            .Tagged<GrabbableObject>()
            .OnLayer(GameLayers.Dynamic);
    }
}
