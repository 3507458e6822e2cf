using Housecat.Engine.Scenes;
using Housecat.Game.Props.Attachers;

namespace Housecat.Game.Hud.Notes;

/// <summary>Beside a lock: says what goes there, to whoever tries it without.</summary>
public sealed class MissingKeyNote : Behaviour
{
    /// <summary>Seconds.</summary>
    private const float ReadingTime = 4f;

    internal string _text = "";

    protected override void OnEnable() => Require<AttacherInteractable>().OnFoundEmpty += Tell;

    protected override void OnDisable() => Get<AttacherInteractable>()?.OnFoundEmpty -= Tell;

    private void Tell() => Scene.Find<InfoPanelHUD>()?.Tell(_text, seconds: ReadingTime);
}
