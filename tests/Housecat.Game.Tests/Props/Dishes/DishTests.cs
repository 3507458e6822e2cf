/*
 * Covers what becomes of food once it is prepared: cut, laid on a plate, stacked into a burger,
 * held in a bowl or tin, or eaten. The tests move the cat and its paws through KitchenGame or
 * CatGame, then check the quest task, the hub event or the state of the food itself. Tasks are
 * usually started before the action they watch, and one test starts its task afterwards on
 * purpose. Physics has to settle between steps, so most actions are followed by a wait, and
 * shortening one can change what has landed, joined or been eaten.
 */
using Housecat.Content.Props;
using Housecat.Content.Tags;
using Housecat.Engine.Input;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Attachers.Slots;
using Housecat.Game.Props.Dishes;
using Housecat.Game.Props.Foods;
using Housecat.Game.Quests.Tasks.Foods;

namespace Housecat.Game.Tests.Props;

public sealed class DishTests
{
    [Fact]
    public void Only_a_knife_cuts_and_slices_laid_in_order_make_a_dish()
    {
        using var game = new KitchenGame(
            (Vegetables.Tomato, 1, 0, 0),
            (Vegetables.Cucumber, -2, 0, 0),
            (Knives.KitchenKnife, 0, 0, -1),
            (Dishes.DeepPlate, 0, 0, 2),
            (Dishes.RecipeBook, 3, 0, 3)
        );
        var cutting = game.Start(new TaskFoodCut { _foodType = FoodType.Tomato });
        var (tomato, cucumber) = (game.Thing("Tomato"), game.Thing("Cucumber"));
        List<string> dishes = [];
        game.Hub.OnDishCreated += dish => dishes.Add(dish.DishName);
        // The bare paw hits the tomato first, and the cutting task must not count it.
        game.Player.StandBy(tomato.SceneObject).Hit().Wait(2);
        Assert.False(cutting.IsCompleted);

        game.Take("Knife");
        // The knife is dropped at the end so that the paw is free to carry the slices.
        game.Player.StandBy(tomato.SceneObject).Hit().StandBy(cucumber.SceneObject).Hit().Drop().Wait(1);
        Assert.True(cutting.IsCompleted);
        // The array order is the laying order: a slice of tomato first, then one of cucumber.
        foreach (var food in new[] { tomato, cucumber })
        {
            game.Player.StandBy(food.Pieces[1].SceneObject).Interact();
            game.DropOn(new(0, 0, 2));
        }

        // Distinct lets the event come more than once for the same dish, while any other dish name
        // would still fail.
        Assert.Equal(["Garden salad"], dishes.Distinct());
        var checker = game.The<DishChecker>();
        // The name is shown again only 0.2 seconds after erasing began. The new text has to win
        // and still be there a second later.
        checker.EraseName();
        game.RunSeconds(0.2f);
        checker.ShowName("Garden salad");
        game.RunSeconds(1);
        Assert.True(checker._dishNameText is { Text: "Garden salad", IsActiveAndEnabled: true });
    }

    [Fact]
    public void A_bowl_that_has_been_eaten_empty_counts_as_clean()
    {
        using var game = new KitchenGame((() => Dishes.CatsDinner(), 0, 0, 1));
        var task = game.Start(new TaskCleanDish { _dishCheckerTag = typeof(CatFoodBowlTag) });
        game.RunSeconds(1);
        foreach (var kibble in game.Scene.FindAll<Edible>())
        {
            // Checked before each bite, so the task may complete only with the last piece and not
            // at the first.
            Assert.False(task.IsCompleted);
            kibble.Eat();
            game.RunSeconds(0.7f);
        }
        Assert.True(task.IsCompleted);
    }

    [Fact]
    public void A_lifted_bowl_keeps_its_kibble_until_it_is_tipped_out()
    {
        using var game = new KitchenGame((() => Dishes.CatsDinner(), 0, 0, 1));
        var task = game.Start(new TaskCleanDish { _dishCheckerTag = typeof(CatFoodBowlTag) });
        var bowl = game.Thing("Food bowl");
        game.RunSeconds(1);

        game.Take("Food bowl");
        var full = Kibble();
        // Kibble counts the pieces within 0.13 of the bowl, wherever the bowl is, so a spilt piece
        // drops out of the count. A range is allowed because a piece may be lost in lifting.
        Assert.InRange(full, 3, 5);
        // Turning and then walking half a second shakes the bowl without tipping it over.
        game.Player.Turn(90, up: 30).Wait(1).Hold(Key.W, 0.5f);
        Assert.Equal(full, Kibble());
        Assert.False(task.IsCompleted);

        // Looking straight down tips the bowl, and the pieces fall out of its reach.
        game.Player.Turn(90, up: -90).Wait(1.5f);
        Assert.Equal(0, Kibble());
        Assert.True(task.IsCompleted);

        int Kibble() =>
            game
                .Scene.FindAll<Edible>()
                .Count(piece => Vector3.Distance(piece.Transform.Position, bowl.Transform.Position) < 0.13f);
    }

    [Fact]
    public void A_bowl_that_is_thrown_empties_itself()
    {
        using var game = new KitchenGame((() => Dishes.CatsDinner(), 0, 0, 1));
        var task = game.Start(new TaskCleanDish { _dishCheckerTag = typeof(CatFoodBowlTag) });
        game.Take("Food bowl");
        // The throw is all it takes: nothing is eaten, and the bowl is not tipped out first.
        game.Player.Turn(90, up: 30).Wait(0.5f).Throw().Wait(3);
        Assert.True(task.IsCompleted);
    }

    [Fact]
    public void A_bowl_emptied_before_the_cat_is_asked_to_counts_too()
    {
        using var game = new KitchenGame((() => Dishes.CatsDinner(), 0, 0, 1));
        game.RunSeconds(1);
        foreach (var kibble in game.Scene.FindAll<Edible>())
            kibble.Eat();
        game.RunSeconds(1);

        // Started when the bowl is already empty, so the task has to look at the bowl as it is and
        // cannot wait for a piece to be eaten.
        var task = game.Start(new TaskCleanDish { _dishCheckerTag = typeof(CatFoodBowlTag) });
        game.RunSeconds(1);

        Assert.True(task.IsCompleted);
    }

    [Fact]
    public void A_stacked_burger_joins_when_a_paw_takes_it_and_comes_apart_when_it_is_torn()
    {
        using var game = new KitchenGame(
            (BurgerParts.BottomBun, 0, 0, 2),
            (BurgerParts.Patty, 1, 0, 0),
            (BurgerParts.TopBun, -1, 0, 0)
        );
        var task = game.Start(
            new TaskCreateFoodConnection { correctReciept = [FoodType.Bread, FoodType.Meat, FoodType.Bread] }
        );
        // The middle layer's connector is used because FoodConnection lists the whole stack, from
        // bottom to top, whichever layer is asked.
        var patty = game.Thing("Patty").Get<FoodConnector>();
        foreach (var layer in new[] { "Patty", "Top bun" })
        {
            game.Take(layer);
            game.DropOn(game.Thing("Bottom bun").Transform.Position);
        }
        game.RunSeconds(2);
        // Lying on each other in the right order is not enough; the layers join only when the paw
        // takes the top one.
        Assert.False(task.IsCompleted);
        game.Player.StandAt(new(0, 0, 1.4f)).Interact(game.Thing("Top bun").SceneObject);
        Assert.True(task.IsCompleted);
        Assert.Equal(
            ["Bottom bun", "Patty", "Top bun"],
            patty.FoodConnection().Select(layer => layer.SceneObject.Name)
        );

        // The bottom bun has left the floor, so the joined stack is lifted as one.
        Assert.True(game.Thing("Bottom bun").Transform.Position.Y > 0.05f);
        game.Player.Drop().Wait(1);
        Assert.Equal(3, patty.FoodConnection().Count);

        game.Thing("Top bun").Rigidbody.AddForce(Vector3.Up * 8, ForceMode.Impulse);
        game.RunSeconds(0.2f);
        // The upward push on the top bun breaks at least one joint, so the patty is no longer
        // connected to all three layers.
        Assert.True(patty.FoodConnection().Count < 3);
    }

    [Fact]
    public void The_ghost_of_a_burgers_next_layer_lies_on_what_is_there_already_and_takes_it()
    {
        using var game = new CatGame(scene =>
        {
            var place = new SceneObject("Burger");
            // The first list holds what already lies in place, the second the layers still to
            // come, in their order: patty, then cheese.
            place.Transform.GrowsBurger(
                [scene.Put(BurgerParts.BottomBun(), 0, 0, 1)],
                [scene.Put(BurgerParts.Patty(), 1.5f, 0, 0), scene.Put(BurgerParts.CheeseSlice(), -1.5f, 0, 0)]
            );
            scene.Spawn(place, new(0, 0, 1), Quaternion.Identity);
            scene.Put(BurgerParts.TomatoSlice(), 0, 0, -2);
        });
        var (patty, cheese) = (game.Thing("Patty"), game.Thing("Cheese slice"));
        game.Player.StandBy(cheese.SceneObject).Interact();
        // It is not the cheese's turn while the patty is missing, so holding it shows no ghost.
        Assert.False(cheese.Get<Hologram>().hologramObject.IsActiveSelf);

        game.Player.Drop().StandBy(patty.SceneObject).Interact();
        var ghost = patty.Get<Hologram>().hologramObject;
        Assert.True(ghost.IsActiveSelf);
        // The ghost lies at the height of the bun's top, not on the floor.
        Assert.InRange(ghost.Transform.Position.Y, 0.02f, 0.04f);

        // Aiming 0.15 beside the middle still counts: the patty goes to its ghost and is joined to
        // the bun.
        game.Player.StandAt(new(0, 0, 0.2f)).LookAt(new Vector3(0.15f, 0, 1)).Interact().Wait(1);
        Assert.False(ghost.IsActiveSelf);
        Assert.Equal("Bottom bun", patty.Get<FoodConnector>().JointConnectedFood?.SceneObject.Name);

        // Something extra in between changes nothing about what comes next.
        game.Thing("Tomato slice").Rigidbody.Position = patty.Transform.Position + Vector3.Up * 0.03f;
        game.Player.Wait(0.5f).StandBy(cheese.SceneObject).Interact();
        // The patty is in place now, so the cheese shows its ghost even with a tomato slice on
        // top.
        Assert.True(cheese.Get<Hologram>().hologramObject.IsActiveSelf);
    }

    [Fact]
    public void A_patty_that_is_put_on_the_grill_lands_there_and_not_on_the_bun_beside_it()
    {
        // About 0.36 from the bun, close enough for the waiting burger to compete for the patty.
        var grill = new Vector3(0.3f, 0, 1.2f);
        using var game = new CatGame(scene =>
        {
            var place = new SceneObject("Burger");
            place.Transform.GrowsBurger(
                [scene.Put(BurgerParts.BottomBun(), 0, 0, 1)],
                [scene.Put(BurgerParts.Patty(), 1.5f, 0, 0)]
            );
            scene.Spawn(place, new(0, 0, 1), Quaternion.Identity);
            scene.Spawn(Cookers.Stove(), grill, Quaternion.Identity);
        });
        var patty = game.Thing("Patty");
        game.Player.StandBy(patty.SceneObject).Interact();

        game.Player.StandAt(new(0, 0, 0.5f)).LookAt(grill + Vector3.UnitY * 0.11f).Interact().Wait(1);

        // This is the height of the stove's top; on the bun or the floor the patty would lie
        // lower.
        Assert.InRange(patty.Transform.Position.Y, 0.1f, 0.2f);
    }

    [Fact]
    public void Kibble_stays_out_of_play_until_the_lid_is_taken_off_its_tin()
    {
        using var game = new KitchenGame((() => Pantry.KibbleTin(), 0, 0, 1));
        game.RunSeconds(1);
        // The pellets exist only once the lid is off, when four of them are found in the tin.
        Assert.Empty(game.Scene.FindAll<Pellet>());
        game.Take("Tin lid");
        game.RunSeconds(1);
        Assert.Equal(4, game.Scene.FindAll<Pellet>().Count(pellet => pellet.IsInBox));

        var tin = game.Thing("Tin");
        var last = game.Scene.FindAll<Pellet>()[0];
        // Moved out of reach, so that eating from the tin has to leave exactly this one.
        last.Transform.Position = new(2, 0.1f, 2);
        game.Player.StandBy(tin.SceneObject).LookAt(tin.Transform.Position + Vector3.UnitY * 0.11f).Press(Key.E);
        game.RunUntil(() => game.Scene.FindAll<Pellet>().Length == 1, withinSeconds: 2);

        // Put back into the tin while the cat is still there, the last pellet has to go as well.
        last.Transform.Position = tin.Transform.Position + Vector3.UnitY * 0.05f;
        game.RunSeconds(1);
        Assert.Empty(game.Scene.FindAll<Pellet>());
    }

    [Fact]
    public void Raw_meat_on_the_bone_is_not_eaten_but_a_sausage_is()
    {
        using var game = new KitchenGame((Meats.Steak, 1, 0, 0), (Meats.Sausage, -1, 0, 0));
        List<FoodType> eaten = [];
        // The edible part sits below the food, so its type is read from the parent.
        game.Hub.OnEdibleEaten += edible => eaten.Add(edible.GetInParent<Food>()!.FoodType);
        // The cat stands right before each meat for a second, without pressing a key. The exact
        // list then proves that the steak was left alone and the sausage was eaten once.
        foreach (var meat in new[] { game.Thing("Steak").Transform, game.Thing("Sausage").Transform })
            game.Player.StandAt(meat.Position + Vector3.Back * 0.18f).LookAt(meat.Position).Wait(1);
        Assert.Equal([FoodType.Sausage], eaten);
    }
}
