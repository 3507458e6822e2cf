using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Areas;

namespace Housecat.Game.Props.Foods;

/// <summary>Food that the cat scorns until it is cooked, and again once it is burnt.</summary>
public sealed class EdibleCookMeat : Behaviour
{
    /// <summary>What goes with the meal, if the rest of the food stays: the meat on a bone.</summary>
    internal Transform? _visualMeat;
    internal Food _food;
    internal Edible _edible;

    protected override void OnEnable()
    {
        Judge();
        _food.OnCookStateChanged += OnCookStateChanged;
        _edible.OnEdibleEaten += HideMeat;
    }

    protected override void OnDisable()
    {
        _food.OnCookStateChanged -= OnCookStateChanged;
        _edible.OnEdibleEaten -= HideMeat;
    }

    private void OnCookStateChanged(FoodType type, FunctionalArea? area, FreezeState freeze, CookState cook) => Judge();

    private void Judge()
    {
        if (_edible.IsEaten)
            return;

        _edible.IsCanBeEaten = _food.CookState == CookState.Cooked;
        _edible.Get<Collider>()?.Enabled = _edible.IsCanBeEaten;
    }

    private void HideMeat(Edible eaten) => _visualMeat?.SceneObject.SetActive(false);
}
