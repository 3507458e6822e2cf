using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Game.Props.Wardrobe;

namespace Housecat.Content.Props;

/// <summary>One wardrobe item. Those that cost nothing are what the cat starts in.</summary>
/// <param name="Price">In fish.</param>
public sealed record Outfit(StuffObject Id, int Price, Func<Model> Look)
{
    public StuffType Type =>
        Id switch
        {
            >= StuffObject.BaseClaws => StuffType.Claws,
            >= StuffObject.BaseWatch => StuffType.Watches,
            >= StuffObject.BaseFur => StuffType.Fur,
            >= StuffObject.NoneHats => StuffType.Hats,
            _ => StuffType.Glasses,
        };

    public bool IsNothing => Id is StuffObject.NoneHats or StuffObject.NoneGlasses;

    /// <summary>A copy, hidden until it is shown or worn.</summary>
    /// <param name="look">In place of the bare item.</param>
    public Prop Make(Model? look = null)
    {
        var item = Prop.Named($"{Id}");
        var shown = item.Part("Look", (look ?? Look()).Floating());
        shown.SceneObject.SetActive(false);
        return item.With(
            new Stuff
            {
                Stuffobject = Id,
                Type = Type,
                Price = Price,
                IsBaseStuff = Price == 0,
                IsEquiped = Price == 0,
                IsUnequipStuff = IsNothing,
                _stuffVisualObjects = [shown.Transform],
            }
        );
    }
}
