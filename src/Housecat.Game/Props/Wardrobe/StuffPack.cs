using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Wardrobe;

/// <summary>Items that go together. They stay off the shelves until the money service unpacks them.</summary>
public sealed class StuffPack : Component
{
    public List<Stuff> Stuff = [];
    public string DisplayName = "";

    internal Transform[] _visuals = [];

    public void ShowPack() => SetShown(true);

    public void HidePack() => SetShown(false);

    protected override void OnWake() => Stuff.ForEach(item => item.IsHided = true);

    private void SetShown(bool isShown)
    {
        foreach (var part in _visuals)
            part.SceneObject.SetActive(isShown);
    }
}
