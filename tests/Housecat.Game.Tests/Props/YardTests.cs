/*
 * Tries out things from garden and street, from weeds and cases to insects and sprayers, each in a
 * PropGame of its own. Several tests first show what must not set the thing off, then apply what
 * should, and read a task, an event count, a pose or the cat's death. The cat acts through the
 * player, while the bees' attack on a dog is started by a direct call. JammyDog serves that one
 * test as the bees' target.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Props;
using Housecat.Engine.Injection;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Actors.Composition;
using Housecat.Game.Application.Physics;
using Housecat.Game.Cat.Body;
using Housecat.Game.Props.Insects;
using Housecat.Game.Props.Locks;
using Housecat.Game.Props.Paints;
using Housecat.Game.Quests.Tasks.Garden;
using Housecat.Game.Quests.Tasks.Locks;
using Housecat.Game.Sound;
using Housecat.Game.Tests.Interaction;
using Housecat.Toolkit.Painting;

namespace Housecat.Game.Tests.Props;

public sealed class YardTests
{
    [Fact]
    public void A_dandelion_keeps_its_seeds_in_the_breeze_and_loses_them_to_a_swipe()
    {
        var task = new TaskDandelion();
        using var game = new PropGame(() => Weeds.Dandelion(), new(0, 0, 0.45f), task);
        // Eight seconds without a touch must leave the task open, which shows that only the swipe
        // below completes it.
        game.RunSeconds(8);
        Assert.False(task.IsCompleted);

        game.Player.LookAt(game.Named("Flower")).Hit().Wait(3);

        Assert.True(task.IsCompleted);
        Assert.True(game.Named("Flower").Transform.Up.Y > 0.9f);
    }

    [Fact]
    public void Scratching_the_earth_digs_up_the_treasure()
    {
        var task = new TaskDigging { ObjectName = "Digging place" };
        using var game = new PropGame(() => Cases.BuriedTreasure(Fishes.Sardine()), new(0, 0, 0.45f), task);

        // Digging goes on only until the task completes; the 1.5 seconds after it let the sardine
        // come up and the digging sound end.
        game.Claw(new Vector3(0, 0.045f, 0.35f), () => game.RubUntil(() => task.IsCompleted, degreesAFrame: 1.5f));
        game.RunSeconds(1.5f);

        Assert.InRange(game.Named("Sardine").Transform.Position.Y, 0.03f, 0.12f);
        Assert.False(game.Hears(nameof(AudioEventSystem.DigLoop)));
    }

    [Fact]
    public void The_street_case_resists_a_swipe_and_springs_open_once_under_a_downward_pull()
    {
        var task = new TaskOpenStreetCase();
        using var game = new PropGame(Cases.StreetCase, new(0, 0, 0.45f), task);
        var (lid, openings) = (game.Find<StreetCase>(), 0);
        lid.OnOpen += () => openings++;
        game.Player.LookAt(lid).Hit().Wait(1);
        Assert.Equal(0, openings);

        // A negative up turns the view down, which drags the hooked lid with it.
        game.Claw(lid, () => game.Player.Turn(0, up: -20).Wait(0.6f));
        game.RunSeconds(2);

        Assert.Equal(1, openings);
        Assert.True(task.IsCompleted);
        Assert.InRange(lid._hingeJoint.Angle, 90, 121);
    }

    [Fact]
    public void A_swiped_hive_sends_its_bees_to_sting_the_cat()
    {
        using var game = new PropGame(() => Insects.Beehive(), new(0, 0, 0.6f));
        var death = game.Find<CatDeathAnimator>();

        // The cat must survive the first 3.3 seconds after the swipe and die within the next one.
        game.Player.LookAt(game.Named("Hive")).Hit().Wait(3.3f);
        Assert.False(death.IsDead);

        game.RunUntil(() => death.IsDead, withinSeconds: 1);
    }

    [Fact]
    public void The_bees_stay_on_a_jammy_dog_and_go_home_when_it_is_clean()
    {
        using var game = new PropGame(() => Insects.Beehive(), new(0, 0, 1));
        var (swarm, dog) = (game.Find<BeeAnimator>(), game.Spawn<JammyDog>());
        // The dog stands 3 to the side of the hive, so bees found within 0.6 of it cannot simply
        // have stayed at home.
        dog.Transform.Position = new(3, 0.5f, 1);
        (swarm.DogSplashModule, swarm.DogTarget) = (dog, dog.Transform);

        swarm.Attack();
        game.RunSeconds(7);
        // One sting in seven seconds: the swarm lingers round the dog without stinging over and
        // over.
        Assert.Equal(1, dog.Stings);
        Assert.All(
            swarm.Bees,
            bee => Assert.InRange(Vector3.Distance(bee.Transform.Position, dog.Transform.Position), 0, 0.6f)
        );

        // Clearing the jam is what ends the attack; the swarm then has 4.2 seconds to calm down,
        // and must not turn on the cat.
        dog.IsInJam = false;
        game.RunUntil(() => !swarm.IsInAggroState, withinSeconds: 4.2f);
        Assert.False(game.Find<CatDeathAnimator>().IsDead);
    }

    [Fact]
    public void A_caught_beetle_plays_dead_on_its_back_and_bursts_when_squeezed()
    {
        using var game = new PropGame(() => Insects.Beetle(radius: 0.1f), new(0, 0, 0.45f));
        var bug = game.Find<BugLogic>();

        // A squeeze of 0.3 seconds must not burst the beetle, while the later one of 0.5 does.
        game.Player.Interact(bug).Wait(0.6f).Squeeze(0.3f).Drop().Wait(0.5f);
        // Up.Y below 0.25 means tipped by more than about 75 degrees, and a sleeping body means
        // that it has stopped moving.
        game.RunUntil(() => bug.Transform.Up.Y < 0.25f && bug.Require<Rigidbody>().IsSleeping, withinSeconds: 10);

        game.Take(bug.SceneObject);
        game.Player.Squeeze(0.5f);
        Assert.False(bug.SceneObject.IsActiveSelf);
        Assert.Null(game.Held);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_spray_and_the_gun_mark_the_hair_of_the_character_that_they_hit(bool withGun)
    {
        using var game = new PropGame(scene =>
        {
            PropGame.Put(scene, withGun ? WaterGuns.HairGrowingGun() : Sprayers.HairSpray(), new(0, 0, 0.5f));
            if (withGun)
                PropGame.Put(scene, FixtureProps.MugOfWater(), new(0, 0.2f, 0.5f));
            // A flat box on the character layer, with the character's components and a black Hair
            // surface, is enough of a character for the paint to mark.
            var wig = Prop.Named("Wig")
                .Looks(new Model().Solid(Shapes.Box(0.6f, 0.6f, 0.1f), Palette.Silver).Unwrapped())
                .OnLayer(GameLayers.Character);
            wig.Tagged<InjectionScope>()
                .Tagged<ActorAI>()
                .Tagged<ActorInitializer>()
                .Tagged<CharacterPaintableContainer>();
            PropGame.Put(
                scene,
                wig.With(
                    new WorldspacePaintable
                    {
                        Category = PaintableCategory.Hair,
                        _defaultColor = Colour.Black,
                        _resolution = 64,
                    }
                ),
                new(0, 0.1f, 1.3f)
            );
        });
        var hair = game.Find<WorldspacePaintable>();
        game.Player.Wait(0.5f).Interact(new Vector3(0, 0.04f, withGun ? 0.4f : 0.5f)).Wait(0.6f);
        game.Player.LookAt(hair).Wait(0.5f);
        // ToArray copies the pixels, so later painting cannot change the baseline.
        var before = hair.PaintTexture.Pixels.ToArray();

        game.Player.Squeeze(0.3f).Wait(0.2f);

        Assert.False(hair.PaintTexture.Pixels.SequenceEqual(before));
    }

    /// <summary>
    /// Stays jammy until told otherwise and counts its stings, which lets the test decide when the
    /// attack should end.
    /// </summary>
    private sealed class JammyDog : Component, IJamCovered
    {
        public bool IsInJam { get; set; } = true;
        public int Stings { get; private set; }

        public void BeeAttack() => Stings++;
    }
}
