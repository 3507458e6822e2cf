/*
 * Builds plates and a bowl that can hold a dish, the recipes for them, and the book that brings
 * those recipes into a scene. A holder states its DishCheckerType through HoldsDish, and a Dish in
 * Recipes states the type it belongs to and the foods it needs; RecipeBook hands the list to a
 * DishCreator. The plates go through Crockery.China and so can break, while CatsDinner assembles
 * its own bowl and loose kibble.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Content.Tags;
using Housecat.Engine.Maths;
using Housecat.Game.Props.Dishes;
using Housecat.Game.Props.Foods;
using Housecat.Game.World.Surfaces;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>Plates that know what is on them. A scene with any of them needs one <see cref="RecipeBook"/>.</summary>
public static class Dishes
{
    /// <summary>
    /// Cooked asks for a whole cooked food and Slice for a raw piece, so even the Ratatouille in
    /// its pan is listed as raw slices.
    /// </summary>
    public static IReadOnlyList<Dish> Recipes { get; } =
    [
        new("Bangers and mash", DishCheckerType.PlateFlat, Cooked(FoodType.Potato), Cooked(FoodType.Sausage)),
        new("Fish and chips", DishCheckerType.PlateFlat, Cooked(FoodType.Potato), Cooked(FoodType.Fish)),
        new("Sunday roast", DishCheckerType.PlateFlat, Cooked(FoodType.ChickenLeg)),
        new("Garden salad", DishCheckerType.PlateDeep, Slice(FoodType.Tomato), Slice(FoodType.Cucumber)),
        new("Chef's surprise", DishCheckerType.PlateDeep, new DishElement(FoodType.Poop, FoodPart.Full, CookState.Raw)),
        new("Ratatouille", DishCheckerType.Pan, Slice(FoodType.Eggplant), Slice(FoodType.Tomato)),
        new("Cheese on toast", DishCheckerType.Toast, Slice(FoodType.Chease)),
        new("Dinner is served", DishCheckerType.Bowl, Cooked(FoodType.Fish)),
    ];

    public static Prop FlatPlate() => Plate("Dinner plate", DishCheckerType.PlateFlat, Palette.Teal, 0.14f, 0.028f);

    public static Prop DeepPlate() => Plate("Soup plate", DishCheckerType.PlateDeep, Palette.Berry, 0.12f, 0.055f);

    /// <summary>The bowl, whose checker carries a <see cref="CatFoodBowlTag"/>, and the kibble in it.</summary>
    public static Prop CatsDinner(int kibble = 5)
    {
        const float Radius = 0.1f;
        // The spots follow the outer wall, which narrows from 0.118 to 0.106 over a height of
        // 0.04, a slope of -0.3. At 0.02 the wall is at 0.112, half a millimetre behind them.
        var model = new Model()
            .Add(
                Lathe([(0, 0), (0.118f, 0), (0.106f, 0.04f), (0.095f, 0.04f), (0.085f, 0.012f), (0, 0.012f)]),
                Palette.Tomato
            )
            .Add(Spot(0.009f, 0.1125f, flare: -0.3f).At(y: 0.02f).Around(9), Palette.China)
            .Hollow(Radius, 0.04f);
        var dinner = Prop.Named("Cat's dinner");
        var bowl = Prop.Named("Food bowl")
            .Looks(model.Glossy())
            .Body(0.8f, InteractionObject.Plate)
            .Grabbable()
            .HoldsDish(DishCheckerType.Bowl, Radius)
            .Under(dinner);
        // HoldsDish has to come first, as it supplies the DishChecker that is looked up here.
        bowl.SceneObject.GetInChildren<DishChecker>()!.SceneObject.Add<CatFoodBowlTag>();
        // Nothing is built until the spread below runs this query, and running it twice would make
        // the kibble twice. Five pieces go to a ring, and i / 5 is a whole-number division: pieces
        // 0 to 4 lie at 0.014, just above the floor at 0.012, and 5 to 9 at 0.034. They hang under
        // the dinner, not the bowl. Zero gives an empty bowl; a negative count throws.
        var pieces = Enumerable
            .Range(0, kibble)
            .Select(i =>
                Pantry
                    .CatFood()
                    .EasyToBite()
                    .Under(
                        dinner,
                        Quaternion.Euler(0, i * 72, 0) * new Vector3(0, 0.014f + i / 5 * 0.02f, 0.05f),
                        turn: i * 72
                    )
                    .Get<Edible>()
            );
        return dinner.With(new Nibbling { _pieces = [.. pieces] });
    }

    /// <summary>An open cookery book, which brings the recipes to every plate of its scene.</summary>
    public static Prop RecipeBook() =>
        Prop.Named("Recipe book")
            .Looks(
                new Model()
                    .Solid(Box(0.3f, 0.008f, 0.2f, 0.003f), Palette.Berry)
                    .Add(Box(0.138f, 0.016f, 0.185f, 0.006f).At(0.071f, 0.006f).Paired(), Palette.Cream)
                    .Add(Patch(0.264f, 0.17f).At(y: 0.0224f), Sketch.Paint("Recipes", 1024, 660, DrawRecipe))
            )
            .Fixed()
            .With(new DishCreator { _dishRecipes = [.. Recipes] });

    /// <summary>A pan on the left page, and on the right what goes into it.</summary>
    private static void DrawRecipe(Sketch page)
    {
        // Later shapes cover earlier ones, so the page comes first and the slices after the pan.
        // The turn of 45 degrees sets the tomato between the aubergine. Slices reach 9.5 + 4.6 =
        // 14.1 from the middle, inside the pan's 15.5.
        page.Fill(Palette.Cream)
            .Box(48.5f, 0, 3, 65, Palette.Cream.Darker(0.12f))
            .Box(49.6f, 0, 0.8f, 65, Palette.Cream.Darker(0.3f))
            .Line(33, 24, 43, 9, Palette.Oak, 4)
            .Circle(22, 37, 18.5f, Palette.Charcoal)
            .Circle(22, 37, 15.5f, Palette.Slate)
            .At(22, 37, pan => pan.Around(0, 0, 4, slice => DrawSlice(slice, -9.5f, Palette.Plum, Palette.Cream)))
            .At(
                22,
                37,
                pan => pan.Around(0, 0, 4, slice => DrawSlice(slice, -9.5f, Palette.Tomato, Palette.Coral)),
                turn: 45
            )
            .At(22, 37, pan => DrawSlice(pan, 0, Palette.Plum, Palette.Cream))
            .Text("Ratatouille", 75, 9, 6.4f, Palette.Berry, maxWidth: 40);
        // Plain text, not read from Recipes, so a change to that list has to be repeated here.
        string[] steps = ["slice an aubergine", "slice a tomato", "into the pan", "keep the cat out"];
        for (var i = 0; i < steps.Length; i++)
            page.Text(steps[i], 75, 22 + i * 10, 4.4f, Palette.Slate, maxWidth: 42);
    }

    private static void DrawSlice(Sketch pan, float y, Colour skin, Colour flesh) =>
        pan.Circle(0, y, 4.6f, skin)
            .Circle(0, y, 3.7f, flesh)
            .Around(0, y, 5, seed => seed.Oval(0, -2, 0.4f, 0.7f, Palette.Butter.Darker(0.2f)));

    private static DishElement Cooked(FoodType type) => new(type, FoodPart.Full, CookState.Cooked);

    private static DishElement Slice(FoodType type) => new(type, FoodPart.Piece, CookState.Raw);

    private static Prop Plate(string name, DishCheckerType type, Colour rim, float radius, float depth)
    {
        // Foot and slope scale with the size: the dinner plate gets (0.098, 0), (0.126, 0.0126)
        // and (0.14, 0.028). The ring on the lip has the vessel's 30 sides, so that their corners
        // meet.
        var model = new Model()
            .Add(
                Vessel([(radius * 0.7f, 0), (radius * 0.9f, depth * 0.45f), (radius, depth)], 0.009f, sides: 30),
                Palette.China
            )
            .Add(Torus(radius - 0.003f, 0.005f, sides: 30).At(y: depth), rim)
            .Hollow(radius, depth);
        return Crockery.China(name, InteractionObject.Plate, model).HoldsDish(type, radius);
    }
}
