using Housecat.Engine.Scenes;
using Housecat.Game.Props.CatHoles;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Hud.Notes;

/// <summary>Says why nothing happens when a locked place on the secret room's map is pressed.</summary>
public sealed class LockedPlaceNote : Component
{
    /// <summary>Seconds.</summary>
    private const float ReadingTime = 3f;

    internal SecretRoomMapPoint _point;
    internal ButtonInteractable _button;
    internal string _text = "";

    protected override void OnEnable() => _button.OnPressed += Answer;

    protected override void OnDisable() => _button.OnPressed -= Answer;

    private void Answer()
    {
        if (_point.IsLocked)
            Scene.Find<InfoPanelHUD>()?.Tell(_text, seconds: ReadingTime);
    }
}
