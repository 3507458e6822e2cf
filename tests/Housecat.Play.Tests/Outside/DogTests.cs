/*
 * Watches the dog's behaviour through the names of the actions its brain runs, while the cat
 * trespasses, swipes, soaks, feeds or drags it. Each test gets a fresh instance of the class, and
 * with it a fresh scene in `_game`, which `Dispose` closes. `Await` runs the game until a named
 * action is running, so a series of calls also checks their order. `At` turns backyard coordinates
 * into world positions. Many tests first wait for a known action such as the watch or the nap,
 * because the dog's answer depends on what it was doing.
 */
using Housecat.Content.Props;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Application.Physics;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Animations;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.Faces;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.Dog;
using Housecat.Game.Characters.Dog.Senses;
using Housecat.Game.Characters.Dog.Splashes;
using Housecat.Game.Props.Insects;
using Housecat.Game.Props.Pranks.Shocks;
using Housecat.Testing.Game;
using Housecat.Walkthroughs;

namespace Housecat.Play.Tests.Outside;

/// <summary>The dog in its own corner, with its brain on. Places are the backyard's.</summary>
public sealed class DogTests : IDisposable
{
    private readonly TestGame _game = TestGame.In(SceneType.OutsideScene);

    /// <summary>
    /// Found by way of the splash module, whose parent is the dog's brain, since asking the scene
    /// for an `ActorAI` wouldn't say whose it is.
    /// </summary>
    private ActorAI Dog => _game.Scene.Require<DogSplashModule>().GetInParent<ActorAI>()!;
    private DogSplashModule Coat => Dog.GetModule<DogSplashModule>()!;
    private ActorRagdoll Ragdoll => Dog.GetModule<ActorRagdoll>()!;
    private bool IsCatDead => _game.Scene.Require<CatDeathAnimator>().IsDead;
    private TestPlayer Player => _game.Player;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void It_goes_round_its_places_and_begins_again()
    {
        Player.StandAt(At(11, 12.5f));
        var rows = Dog.SceneObject.FindNamed("Day")!.GetAllInChildren<ActorAction>();
        List<string> diary = [];
        // The condition doubles as the recorder: it notes a running row only when its name differs
        // from the last one noted. A row that lasts many frames is thus written once, and the
        // second "Keep watch" means that the round has closed.
        _game.RunUntil(
            () =>
            {
                if (
                    Array.Find(rows, row => row.Status == ActionStatus.Running)?.SceneObject.Name is { } doing
                    && doing != diary.LastOrDefault()
                )
                    diary.Add(doing);
                return diary.Count(row => row == "Keep watch") == 2;
            },
            withinSeconds: 100
        );
        // The last entry is the second "Keep watch" and belongs to the next round, so it is
        // dropped. Sorting leaves the order of the round unchecked, but a row that is missing, or
        // noted twice, still fails.
        Assert.Equal(
            ["Keep watch", "Nap", "Pant", "Sniff", "Stand up", "Wake up"],
            diary.SkipLast(1).Where(row => !row.StartsWith("Walk")).Order()
        );
    }

    [Fact]
    public void Out_cold_it_is_dragged_in_one_piece_and_lies_where_it_is_let_go()
    {
        Ragdoll.ForceFall(default, default);
        var bones = Ragdoll.RagdollMixer.Bones;
        Player.Wait(2.5f).StandBy(bones[1].SceneObject).Interact().Wait(0.5f).Turn(180).Hold(Key.W, 2);
        // Measured from the cat to every bone, so a limb left behind while the body is dragged
        // would show.
        Assert.All(bones, bone => Assert.InRange(Vector3.Distance(bone.Body.Position, Player.Position), 0, 1.6f));

        Player.Drop().Wait(1.4f);

        Assert.All(bones, bone => Assert.InRange(Vector3.Distance(bone.Body.Position, Player.Position), 0, 1.6f));
        Assert.All(bones, bone => Assert.InRange(bone.Body.Velocity.Length(), 0, 0.1f));
    }

    [Fact]
    public void A_cat_that_walks_onto_its_patch_is_warned_then_bitten_and_glared_at()
    {
        // Waits off the patch until the dog keeps watch, so that the walk from Z 4.5 to 6.9 is
        // what sets it off.
        Player.StandAt(At(16.3f, 4.5f));
        Await("Keep watch", withinSeconds: 10);
        Player.Wait(3).WalkTo(At(16.3f, 6.9f));
        Await("Glare");
        Await("Chase");
        _game.RunUntil(() => IsCatDead, withinSeconds: 5);

        Player.Wait(1);
        var head = Ragdoll.Rig.Head;
        // One second after the bite, the dog's head must point within 20 degrees of the cat's
        // eyes.
        Assert.InRange(Vector3.Angle(head.Forward, Player.Eyes.Position - head.Position), 0, 20);
    }

    [Fact]
    public void A_cat_just_off_its_patch_is_only_barked_at()
    {
        Player.StandAt(At(16.3f, 5.3f));
        Await("Keep watch", withinSeconds: 10);
        // Sets off the sensor directly, so the dog is provoked without the cat coming any nearer.
        Dog.GetModule<DogHitSensor>()!.ActivateSensor();
        _game.RunUntil(
            () => Dog.GetModule<ActorAnimator>()!.IsState(DogAnimations.Barking, SharedAnimatorLayers.Base),
            withinSeconds: 10
        );
        Await("Walk to the lookout");
        Assert.False(IsCatDead);
    }

    [Fact]
    public void It_naps_through_a_cat_that_steals_past_and_is_switched_off_until_the_cat_is_back()
    {
        Player.StandAt(At(15, 3));
        Await("Nap", withinSeconds: 75);
        Player.Wait(3).StandAt(At(15.5f, 9.8f)).Wait(2);
        // A tenth of a second leaves no time to fall asleep again, so this passes only if the nap
        // went on undisturbed.
        Await("Nap", withinSeconds: 0.1f);

        Player.StandAt(_game.Scene.FindNamed("Street")!.Transform.Position + new Vector3(1, 0.02f, 4)).Wait(1);
        Assert.False(Dog.IsActive);
        Player.StandAt(At(15, 4.2f));
        Await("Wake up", withinSeconds: 25);
    }

    [Fact]
    public void It_starts_from_its_nap_when_it_is_swiped()
    {
        Player.StandAt(At(15, 4.2f));
        Await("Nap", withinSeconds: 75);
        Player.Wait(3).StandAt(At(15.5f, 10.4f)).LookAt(Ragdoll.Rig.Head.Position).Hit();
        Await("Start awake", withinSeconds: 1);
    }

    [Fact]
    public void It_starts_from_its_nap_when_it_is_soaked()
    {
        Player.StandAt(At(15, 4.2f));
        Await("Nap", withinSeconds: 75);
        Player.Wait(3);
        // Taken once, before the drops, so all 20 fall on the same spot. Each ray starts a metre
        // above the body and must reach something on the character layer to give `OnWaterHit` a
        // real hit.
        var above = Ragdoll.Rig.MovingBody.Position + Vector3.Up;
        for (var drops = 0; drops < 20; drops++)
        {
            Assert.True(
                _game.Runtime.Physics.Raycast(above, Vector3.Down, out var hit, 1, LayerMask.Of(GameLayers.Character))
            );
            Coat.OnWaterHit(hit, isJuice: false);
            _game.RunFrames(2);
        }
        Await("Shake", withinSeconds: 4);
    }

    [Fact]
    public void It_comes_to_the_end_of_its_chain_for_what_the_cat_holds()
    {
        Player.StandAt(At(16.3f, 4.5f));
        Await("Keep watch", withinSeconds: 10);
        var bone = _game.Scene.Spawn(DogThings.ChewedBone(), At(16.3f, 5), Quaternion.Identity);
        Player.Wait(3).Interact(bone).WalkTo(At(16.3f, 5.2f));
        Await("Beg");
        Assert.True(Dog.GetModule<ActorFace>()!.IsState(Emotions.Happy));
        // Only Z is compared, so the zero given for X has no bearing.
        _game.RunUntil(() => Ragdoll.Rig.MovingBody.Position.Z < At(0, 7.7f).Z, withinSeconds: 8);
    }

    [Fact]
    public void A_sticky_dog_flees_the_bees_through_the_crates_into_its_kennel_even_if_it_is_shocked_on_the_way()
    {
        Player.StandAt(At(11.1f, 7.7f));
        Coat.SplashFull(isJam: true);
        Await("Shake");
        Await("Chase", withinSeconds: 10);
        Player.LookAt(_game.Scene.Require<BeeHive>()).Hit();
        Await("Flee");

        var shock = Dog.GetModule<ShockerController>()!;
        shock.TryKnockout(default, default);
        // Seeing the dog down first matters: without it, the next wait for "Flee" could be met by
        // the flight that was already under way.
        Await("Lie there");
        Player.StandAt(At(11, 4)).Face(At(11, 0));
        Await("Flee", withinSeconds: 8);

        // The crates must still stand at this point, or finding the drain open later would not
        // prove that the dog's flight knocked them over.
        Assert.True(IsDrainCovered());
        _game.RunUntil(() => Coat.Weight == 0, withinSeconds: 20);
        Assert.False(IsDrainCovered());
        Assert.InRange(
            Vector3.Distance(Ragdoll.Rig.MovingBody.Position, _game.Scene.FindNamed("Kennel")!.Transform.Position),
            0,
            0.1f
        );
        Await("Walk to the lookout", withinSeconds: 30);
        Assert.False(IsCatDead);
        Assert.False(_game.Scene.Require<BeeAnimator>().IsInAggroState);

        // The sphere's centre is 0.52 above the yard and its radius 0.4, so it spans 0.12 to 0.92
        // and finds crates without touching the ground.
        bool IsDrainCovered() =>
            _game.Runtime.Physics.CheckSphere(At(14, 5.3f) + Vector3.Up * 0.5f, 0.4f, GameLayers.Scenery);
    }

    [Fact]
    public void Crates_that_fell_before_their_task_began_still_count()
    {
        // Opens the drain before the task has started. Starting it afterwards must then be enough
        // to complete it.
        Coat.OpenCanalization(ignoreChecks: false);
        var task = _game.Task("Set the bees on him");
        task.ActionTaskStart();
        _game.Expect(task.TaskName);
    }

    private Vector3 At(float x, float z) =>
        _game.Scene.FindNamed("Backyard")!.Transform.Position + new Vector3(x, 0.02f, z);

    /// <summary>
    /// Looks at the state as it is now, so an action that began and ended before the call is
    /// missed. Call it before or soon after whatever should cause the action.
    /// </summary>
    private void Await(string row, float withinSeconds = 6)
    {
        var action = Dog.SceneObject.FindNamed(row)!.Get<ActorAction>()!;
        _game.RunUntil(() => action.Status == ActionStatus.Running, withinSeconds, row);
    }
}
