using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Areas;

namespace Housecat.Game.Props.Foods;

/// <summary>Meat that can be eaten only while it is cooked.</summary>
public sealed class EdibleCookMeat : Behaviour
{
    internal Transform _visualMeat;
    internal Food _food;
    internal Edible _edible;

    protected override void OnStart() => Allow(_food.CookState == CookState.Cooked);

    protected override void OnEnable()
    {
        _food.OnCookStateChanged += OnCookStateChanged;
        _edible.OnEdibleEaten += HideMeat;
    }

    protected override void OnDisable()
    {
        _food.OnCookStateChanged -= OnCookStateChanged;
        _edible.OnEdibleEaten -= HideMeat;
    }

    private void OnCookStateChanged(FoodType type, FunctionalArea? area, FreezeState freeze, CookState cook)
    {
        if (!_edible.IsEaten)
            Allow(cook == CookState.Cooked);
    }

    private void Allow(bool isEdible) => _edible.IsCanBeEaten = _edible.Require<Collider>().Enabled = isEdible;

    private void HideMeat(Edible eaten) => _visualMeat.SceneObject.SetActive(false);
}
