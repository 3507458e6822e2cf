/*
 * Drives the pet robot through its moods, its patrol and its appetite, and checks the state it
 * reports after each. Most tests first let it run for a while or fall asleep, then provoke it by
 * lifting, stroking, serving food or setting a reaction directly. Feelings are read from
 * CurrentEmotion or collected from OnEmotionChanged, and hunger from Wishes, which shrinks by one
 * with each accepted meal.
 */
using Housecat.Content.Props;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Foods;
using Housecat.Game.Props.Robots;
using Housecat.Game.Quests.Tasks.Games;

namespace Housecat.Game.Tests.Props;

public sealed class RobotTests
{
    [Fact]
    public void Lifting_the_sleeping_robot_angers_it_until_it_is_put_down_and_then_it_follows_the_cat()
    {
        var task = new TaskRobotEmotion { _targetEmotion = PetRobotEmotion.Angry };
        using var game = new PropGame(Robots.PetRobot, new(0, 0, 0.6f), task);
        var robot = game.Find<PetRobot>();
        game.RunUntil(() => robot.CurrentEmotion == PetRobotEmotion.Sleep, withinSeconds: 3);
        var felt = new List<PetRobotEmotion>();
        // Subscribing only once it sleeps keeps the moods of its start out of the list, so the
        // exact comparisons below hold.
        robot.OnEmotionChanged += felt.Add;

        game.Player.Interact(robot).Wait(4);
        // A single entry after four seconds in the paws shows that the anger lasts as long as the
        // robot is held and isn't raised again.
        Assert.Equal([PetRobotEmotion.Angry], felt);
        Assert.True(task.IsCompleted);
        Assert.Equal(100, robot._emotionsRenderer.GetBlendShapeWeight(0));

        game.Player.Drop().Wait(2.5f);
        Assert.Equal([PetRobotEmotion.Angry, PetRobotEmotion.Suspicion, PetRobotEmotion.Neutral], felt);

        // The cat moves out of reach, so the robot has to travel to come within 0.85 m.
        game.Player.StandAt(new(2.5f, 0, 1.5f));
        game.RunUntil(() => Vector3.Distance(robot.Transform.Position, game.Player.Position) < 0.85f, withinSeconds: 8);
        game.RunUntil(() => robot._popUpText.Text.StartsWith("I want to eat "), withinSeconds: 1);
    }

    [Fact]
    public void Stroking_its_head_wakes_it_and_wins_its_love()
    {
        using var game = new PropGame(Robots.PetRobot, new(0, 0, 0.45f));
        var robot = game.Find<PetRobot>();
        game.RunUntil(() => robot.CurrentEmotion == PetRobotEmotion.Sleep, withinSeconds: 3);

        game.Claw(
            new Vector3(0, 0.25f, 0.39f),
            () => game.RubUntil(() => robot.CurrentEmotion == PetRobotEmotion.Love)
        );
    }

    [Fact]
    public void A_rough_stroke_angers_it_for_a_while()
    {
        using var game = new PropGame(Robots.PetRobot, new(0, 0, 0.45f));
        var robot = game.Find<PetRobot>();
        game.RunUntil(() => robot.CurrentEmotion == PetRobotEmotion.Sleep, withinSeconds: 3);

        // The stroke is on the same spot as the one that wins love, but at 8 degrees a frame
        // instead of 0.5, so speed alone decides between love and anger.
        game.Claw(
            new Vector3(0, 0.25f, 0.39f),
            () => game.RubUntil(() => robot.CurrentEmotion == PetRobotEmotion.Angry, degreesAFrame: 8)
        );

        game.RunUntil(() => robot.CurrentEmotion == PetRobotEmotion.Neutral, withinSeconds: 4);
    }

    [Fact]
    public void On_patrol_it_drives_to_its_second_post_first_and_then_round()
    {
        using var game = new PropGame(Robots.PetRobot, new(1, 0, 1));
        var drive = game.Find<RobotMovement>();
        game.RunSeconds(2.5f);
        // Both posts are 2 m from the robot's start and about 2.8 m from each other. Their 0.85 m
        // arrival circles don't overlap, so reaching each one takes a real drive.
        Vector3[] posts = [new(1, 0, 3), new(3, 0, 1)];
        foreach (var post in posts)
        {
            drive._patrolTargets.Add(game.Scene.Spawn(new SceneObject("Post")).Transform);
            drive._patrolTargets[^1].Position = post;
        }

        drive.SetMovementType(MovementType.Patrol);

        // The expected order starts with the second post in the list, then goes to the first and
        // back to the second, which proves that the route wraps round.
        foreach (var post in (Vector3[])[posts[1], posts[0], posts[1]])
            game.RunUntil(() => Vector3.Distance(drive.Transform.Position, post) < 0.85f, withinSeconds: 8);
    }

    [Theory]
    [InlineData(FoodType.Chease, "some cheese")]
    [InlineData(FoodType.Eggplant, "an aubergine")]
    [InlineData(FoodType.ChickenLeg, "a drumstick")]
    [InlineData(FoodType.Tomato, "a tomato")]
    public void It_asks_for_food_in_plain_words(FoodType food, string helping)
    {
        using var game = new PropGame(scene =>
        {
            // The prop stays a tomato whatever the case; only its FoodType changes, so the wording
            // must come from the type. It is the only food put in the scene.
            var larder = Vegetables.Tomato();
            larder.Get<Food>().FoodType = food;
            PropGame.Put(scene, larder, new(0, 0, 3));
            PropGame.Put(scene, Robots.PetRobot(), new(0.7f, 0, 0));
        });

        Assert.Equal($"I want to eat {helping}", game.Find<PetRobot>().GetMessageAboutFood());
    }

    [Fact]
    public void One_piece_of_food_fulfils_one_wish()
    {
        using var game = new PropGame(scene =>
        {
            // With nothing but tomatoes about, the wishes are all alike, so one tomato could match
            // several of them.
            for (var i = 0; i < 3; i++)
                PropGame.Put(scene, Vegetables.Tomato(), new(i, 0, 3));
            PropGame.Put(scene, Robots.PetRobot(), new(0.7f, 0, 0));
        });
        var robot = game.Find<PetRobot>();
        game.RunSeconds(2.5f);
        robot.SetNeutralReaction();
        game.RunSeconds(0.5f);
        Assert.Single(robot.Wishes.Distinct());

        // It isn't eaten up, and is still held out when the robot has calmed down.
        var tomato = Vegetables.Tomato();
        // A kinematic body doesn't fall, so the tomato stays at the robot's mouth for the full
        // five seconds.
        tomato.Get<Rigidbody>().IsKinematic = true;
        PropGame.Put(game.Scene, tomato, robot.Transform.TransformPoint(new(0, 0.1f, 0.17f)));
        game.RunSeconds(5);
        // Three wishes become two: the same piece isn't counted again.
        Assert.Equal(2, robot.Wishes.Count);
    }

    [Fact]
    public void It_eats_only_what_it_wished_for()
    {
        using var game = new PropGame(Robots.PetRobot, new(0.7f, 0, 0));
        var robot = game.Find<PetRobot>();
        game.RunSeconds(2.5f);
        robot.SetNeutralReaction();
        game.RunSeconds(0.5f);

        // Serves a type that isn't among the wishes, then removes it so that it can't get in the
        // way of the next helping.
        Serve(Enum.GetValues<FoodType>().Except(robot.Wishes).Last()).Destroy();
        Assert.Equal(3, robot.Wishes.Count);

        // The second wish is served rather than the first, so a wish needn't be met in list order.
        var meal = Serve(robot.Wishes[1]);
        Assert.Equal(
            (2, PetRobotEmotion.Fun, "Thank you!"),
            (robot.Wishes.Count, robot.CurrentEmotion, robot._popUpText.Text)
        );
        // Eaten food is moved far below the floor, not destroyed, so its transform can still be
        // read.
        Assert.True(meal.Transform.Position.Y < -10);

        // While it sulks, it minds no food.
        robot.SetAngryReaction(2);
        game.RunSeconds(0.5f);
        Serve(robot.Wishes[0], aside: 0.25f);
        game.RunSeconds(3);
        Assert.Equal(2, robot.Wishes.Count);

        // Relabels a sardine as the wanted type and puts it at a point relative to the robot's
        // present pose, since the robot may have moved. The half second gives the robot time to
        // react before the caller checks.
        SceneObject Serve(FoodType type, float aside = 0)
        {
            var food = Fishes.Sardine();
            food.Get<Food>().FoodType = type;
            PropGame.Put(game.Scene, food, robot.Transform.TransformPoint(new(aside, 0.1f, 0.17f)));
            game.RunSeconds(0.5f);
            return food;
        }
    }
}
