/*
 * Assembles the closet as one fixed prop and wires its pieces into a Closet component. Dressing
 * makes a hidden copy of each outfit first, then the category buttons, the moving works and the
 * bulbs, and last the shelves, packs, rope and fish counter as it fills in the component. The
 * stock is handed on to AddPacks, and the works' Animator to AddBulbs, so those steps can't come
 * earlier. Shelf places and pack buttons share AddTag for their tags and ExplainMuseum for what a
 * press answers. The constants tie the pieces together, so a changed size moves several of them.
 */
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Content.Kit.Painting;
using Housecat.Engine.Maths;
using Housecat.Game.Application.Physics;
using Housecat.Game.Hud.Notes;
using Housecat.Game.Props.Controls;
using Housecat.Game.Props.Wardrobe;
using static Housecat.Content.Kit.Modelling.Shapes;

namespace Housecat.Content.Props;

/// <summary>
/// A cat-sized closet: a row of buttons along its foot, two shelves, and a box of packs that takes their place.
/// </summary>
public static partial class Closets
{
    // Metres.
    private const float Width = 1.8f;
    private const float Height = 1.3f;
    private const float Depth = 0.4f;
    /// <summary>
    /// The front faces -z: with a depth of 0.4 it lies at z = -0.2, and anything that stands out
    /// from it has a smaller z still.
    /// </summary>
    private const float Front = -Depth / 2;
    private const float Side = 0.07f;
    private const float Plinth = 0.22f;
    /// <summary>
    /// The height of a shelf's front edge. The lower shelf's top is Plinth + Apron = 0.33 m, so
    /// that shelf rests right on the plinth.
    /// </summary>
    private const float Apron = 0.11f;
    /// <summary>
    /// Four places take 1.6 m, which fits the 1.8 - 2 * 0.07 = 1.66 m between the sides.
    /// </summary>
    private const float PlaceWidth = 0.4f;
    private const int PlacesOnAShelf = 4;

    /// <summary>The tops of the shelves, the upper one first.</summary>
    private static readonly float[] ShelfHeights = [0.82f, Plinth + Apron];

    private static readonly Colour Paint = Palette.Teal;

    public static Prop Dressing()
    {
        var housing = Prop.Named("Closet").Looks(Carcass()).Fixed();
        // Every outfit is stocked, those in packs too, since AddPacks looks them up here by id.
        // Two outfits with one id would make ToDictionary throw.
        var stock = Outfits.All.ToDictionary(item => item.Id, item => Stock(housing, item));
        // The array follows the names in AddCategoryButtons, and the indices below rely on that
        // order.
        var buttons = AddCategoryButtons(housing);
        var works = AddShelvesAndBox(housing);
        AddBulbs(housing, works);

        // A paw reaches its buttons, and the chest of a cat that walks up to it doesn't.
        housing
            .Part("Bumper", new Model().Solid(Block(Width, ShelfHeights[^1], 0.12f)), Vector3.Forward * Front)
            .OnLayer(GameLayers.Trim);
        return housing.With(
            new Closet
            {
                HatButton = buttons[0],
                GlassesButton = buttons[1],
                FurButton = buttons[2],
                WatchButton = buttons[3],
                ClawsButton = buttons[4],
                PackButton = buttons[5],
                HatCategory = AddCategory(housing, StuffType.Hats),
                GlassesCategory = AddCategory(housing, StuffType.Glasses),
                FurCategory = AddCategory(housing, StuffType.Fur),
                WatchCategory = AddCategory(housing, StuffType.Watches),
                ClawsCategory = AddCategory(housing, StuffType.Claws),
                BundlesCategory = AddPacks(housing, stock),
                _closetAnimator = works,
                _ropeAnimator = AddRope(housing),
                _fishCounter = housing.Writing("0", 0.1f, Palette.Ink, new(0.07f, Height + 0.11f, Front - 0.012f)),
            }
        );
    }

    /// <summary>
    /// The back wall is 0.03 m thick and centred at z = 0.185, so its inner face is at 0.17, where
    /// the works have their origin. The arch and the counter's plate stand above Height, and the
    /// fish and the number lie just in front of that plate.
    /// </summary>
    private static Model Carcass() =>
        new Model()
            .Solid(Box(Width - 2 * Side, Plinth, Depth), Paint)
            .Solid(Box(Side, Height, Depth).At(x: (Width - Side) / 2).Paired(), Paint)
            .Add(Flank())
            .Solid(Box(Width + 0.08f, 0.07f, Depth + 0.06f).At(y: Height - 0.05f), Paint.Darker())
            .Solid(
                Block(Width - 0.1f, Height, 0.03f).At(z: -Front - 0.015f),
                Patterns.Stripes(Palette.PowderBlue, Palette.SkyBlue, 0.12f)
            )
            .Solid(Block(Width, Height, Depth - 0.04f).At(z: 0.02f))
            .Add(Extrusion(Contours.Arch(0.9f, 0.27f, 0.16f), 0.04f, 0.008f).At(0, Height, Front + 0.03f), Paint)
            .Add(
                Extrusion(Contours.RoundedRectangle(0.52f, 0.15f, 0.05f), 0.02f).At(0, Height + 0.11f, Front),
                Palette.China
            )
            .Add(Fish(0.07f), new Vector3(-0.16f, Height + 0.11f, Front - 0.012f));

    /// <summary>Both flanks, panelled above a kick board, each with a painted fish.</summary>
    private static Model Flank()
    {
        // 1.3 - 0.22 - 0.14 = 0.94 m, the panel's height. The kick board is placed from the
        // panel's middle, so it follows this too.
        const float Tall = Height - Plinth - 0.14f;
        var outside = new Model()
            .Add(Card(Depth - 0.09f, Tall), Paint.Darker(0.35f))
            .Add(Box(Depth - 0.115f, Tall - 0.025f, 0.016f, 0.007f).Centred(), Paint.Lighter(0.12f))
            .Add(
                Box(Depth + 0.012f, Plinth - 0.02f, 0.02f, 0.006f).Centred().At(y: -(Tall + Plinth) / 2 - 0.02f),
                Paint.Darker()
            )
            .Add(Fish(0.11f), new Vector3(-0.02f, 0.12f, -0.01f))
            .Add(Fish(0.075f), new Vector3(0.01f, -0.06f, -0.01f));
        // 0.22 + 0.06 + 0.47 = 0.75 m. One flank is modelled facing -z and turned by 90 degrees
        // either way to face outwards. The extra millimetre in x keeps its card off the surface of
        // the carcass side at 0.9 m.
        var middle = Plinth + 0.06f + Tall / 2;
        return new Model()
            .Add(outside, new Vector3(-Width / 2 - 0.001f, middle, 0), turn: 90)
            .Add(outside, new Vector3(Width / 2 + 0.001f, middle, 0), turn: -90);
    }

    /// <summary>
    /// The tail is drawn in units of the length and then scaled: for 0.07 it runs from x = 0.021 to
    /// 0.0595. It lies at +x, so the fish looks to the left. The body's thickness stays 0.008 m at
    /// any length.
    /// </summary>
    private static Model Fish(float length) =>
        new Model()
            .Add(ClosetModels.Soft(length, length * 0.6f, 0.008f), Palette.Cobalt)
            .Add(Extrusion([(0.3f, 0), (0.85f, -0.3f), (0.85f, 0.3f)], 0.08f).Scaled(length), Palette.Cobalt)
            .Floating();

    /// <summary>An item as the shelves show it, shrunk away until its turn comes.</summary>
    private static Stuff Stock(Prop housing, Outfit item)
    {
        var head = Vector3.Up * ClosetModels.DummyHead;
        // Hats and glasses are shown on a dummy, a watch on a post at 2.6 times its size, and
        // claws at 1.4 times. Fur falls through to its bare look.
        var look = item.Type switch
        {
            StuffType.Hats => ClosetModels.Dummy(Palette.Linen).Add(item.Look(), head + Outfits.Crown),
            StuffType.Glasses => ClosetModels
                .Dummy(Palette.Linen)
                .Add(item.Look(), head + Outfits.Bridge with { Z = -Outfits.Bridge.Z }),
            StuffType.Watches => new Model()
                .Add(Cylinder(0.062f, 0.2f, 0.03f), Palette.Linen)
                .Add(item.Look(), Vector3.Up * 0.11f, scale: 2.6f),
            StuffType.Claws => new Model().Add(item.Look(), scale: 1.4f),
            _ => item.Look(),
        };
        var copy = item.Make(look).Under(housing);
        // Make has already switched the look off, and this shrinks the whole item as well. Both
        // must be undone before it can be seen.
        copy.Transform.LocalScale = Vector3.Zero;
        return copy.Get<Stuff>();
    }

    private static ButtonLinear[] AddCategoryButtons(Prop housing)
    {
        string[] names = ["Hats", "Glasses", "Fur", "Watches", "Claws", "Packs"];
        // Six buttons 0.28 m apart are centred by i - 2.5, from x = -0.7 to 0.7. Each is 0.25 m
        // wide, which leaves gaps of 0.03 m. A seventh name would need a new centre and another
        // colour in Brights.
        Prop[] buttons =
        [
            .. names.Select(
                (name, i) =>
                    housing.SilentButton(
                        name,
                        new Model()
                            .Add(Box(0.25f, 0.04f, 0.12f, 0.015f), Palette.Brights[i].Lighter(0.1f))
                            .Add(
                                Patch(0.22f, 0.088f).At(y: 0.041f),
                                Pictures.Sign(name, Palette.Ink, Palette.China, aspect: 2.5f)
                            ),
                        new((i - 2.5f) * 0.28f, Plinth / 2 + 0.01f, Front),
                        Links.OnFront,
                        depth: 0.025f
                    )
            ),
        ];
        Buttons.Group(buttons);
        return Array.ConvertAll(buttons, button => button.Get<ButtonLinear>());
    }

    /// <summary>With a place for each item of its kind that is in no pack.</summary>
    private static StuffCategory AddCategory(Prop housing, StuffType type)
    {
        var category = Prop.Named($"{type} shelves").Under(housing);
        // An item in a pack gets no place here, as it is shown on that pack's dummy.
        var items = Outfits.All.Where(item =>
            item.Type == type && !Outfits.Packs.Any(pack => pack.Hat == item.Id || pack.Glasses == item.Id)
        );
        // Splits the items evenly, the odd one going to the upper shelf: 8 give rows of 4 and 4,
        // and 5 give 3 and 2. There are two shelves, so Zip would drop a third row, which 9 items
        // would make. With no items the size would be 0, and Chunk throws on that.
        var rows = items.Chunk(Math.Min(PlacesOnAShelf, (items.Count() + 1) / 2));
        foreach (var (row, height) in rows.Zip(ShelfHeights))
        {
            var shelf = Prop.Named("Shelf").Under(category, Vector3.Up * height).Tagged<StuffShelf>();
            // Centres the row: four places stand at -0.6, -0.2, 0.2 and 0.6, and two at -0.2 and
            // 0.2. The division must be by 2f, as whole numbers would push an even row off centre.
            foreach (var (i, item) in row.Index())
                AddPlace(shelf, $"Place of {item.Id}", (i - (row.Length - 1) / 2f) * PlaceWidth);
        }
        return category.SceneObject.Add(new StuffCategory { _type = type });
    }

    /// <summary>
    /// Only the name mentions the item; the StuffPlace is given its tag's face, texts and icons,
    /// and no Stuff.
    /// </summary>
    private static void AddPlace(Prop shelf, string name, float x)
    {
        var place = Prop.Named(name).Under(shelf, Vector3.Right * x);
        place.Point("Stand", new(0, 0, -0.05f)).SceneObject.Add<StuffPoint>();
        var (button, face) = AddTag(place, "Price tag", new(0, -Apron / 2, Front), width: 0.27f);
        ExplainMuseum(button);
        var shirt = new Model().Add(
            Extrusion(
                    [
                        (-2, -3),
                        (2, -3),
                        (2, 1),
                        (3.4f, 0.4f),
                        (4, 2),
                        (1.6f, 3),
                        (-1.6f, 3),
                        (-4, 2),
                        (-3.4f, 0.4f),
                        (-2, 1),
                    ],
                    0.6f
                )
                .Scaled(0.006f),
            Palette.Leaf
        );
        // Fish and shirt share this one spot at the left of the tag, and the price text is shifted
        // 0.028 m right to leave room.
        var icon = new Vector3(-0.098f, 0, -TagDepth);
        var tryOn = face.Writing("", 0.02f, Palette.Ink, Vector3.Zero);

        // Nothing points at a button without pressing it, so this is never shown.
        tryOn.SceneObject.SetActive(false);
        place.With(
            new StuffPlace
            {
                _buttonFace = face.Transform,
                _buttonText = face.Writing("", 0.038f, Palette.Ink, new(0.028f, 0, -TagDepth - 0.002f)),
                _hoverText = tryOn,
                _iconFish = face.Part("Fish", Fish(0.042f), icon),
                _iconTshirt = face.Part("Shirt", shirt.Floating(), icon),
            }
        );
    }

    /// <summary>For a button that can neither sell nor dress.</summary>
    private static void ExplainMuseum(ButtonLinear button)
    {
        // Each button gets a Note of its own, told whenever that button is pressed.
        var answer = button.SceneObject.Add(
            new Note("Only for looking at! It all belongs to the museum.") { _readingTime = 3 }
        );
        button.Require<ButtonInteractable>().OnPressed += answer.Tell;
    }

    /// <summary>
    /// How far a tag's face stands out. Writing and icons on a tag are placed from it, the writing
    /// 0.002 m further out so that the face doesn't cover it.
    /// </summary>
    private const float TagDepth = 0.03f;

    /// <summary>A button whose face, which stands upright, starts shrunk away.</summary>
    private static (ButtonLinear Button, Prop Face) AddTag(Prop owner, string name, Vector3 at, float width)
    {
        const float Tall = 0.085f;

        var button = owner.SilentButton(
            name,
            new Model().Solid(Block(width, TagDepth, Tall)),
            at,
            Links.OnFront,
            depth: 0.016f
        );
        // The button is tilted by OnFront, so the face takes the inverse turn to stand straight
        // again, and things placed on it can use the closet's own directions. Only the face is
        // shrunk; the block that is pressed keeps its size.
        var face = button.Part(
            "Face",
            new Model()
                .Add(
                    Extrusion(Contours.RoundedRectangle(width, Tall, 0.025f), TagDepth, 0.005f).At(z: -TagDepth / 2),
                    Palette.China
                )
                .Floating()
        );
        (face.Transform.LocalRotation, face.Transform.LocalScale) = (Quaternion.Inverse(Links.OnFront), Vector3.Zero);
        return (button.Get<ButtonLinear>(), face);
    }
}
