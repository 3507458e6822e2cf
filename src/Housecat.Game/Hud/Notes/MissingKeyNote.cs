using Housecat.Game.Props.Attachers;

namespace Housecat.Game.Hud.Notes;

/// <summary>Beside a lock: says what goes there, to whoever tries it without.</summary>
public sealed class MissingKeyNote : LackNote
{
    protected override void OnEnable() => Require<AttacherInteractable>().OnFoundEmpty += Tell;

    protected override void OnDisable() => Get<AttacherInteractable>()?.OnFoundEmpty -= Tell;
}
