using Housecat.Game.Props.Attachers;

namespace Housecat.Game.Hud.Notes;

/// <summary>Beside a lock that something else must unblock: says so to whoever brings the key before that.</summary>
public sealed class EarlyKeyNote : LackNote
{
    protected override void OnEnable() => Require<AttacherInteractable>().OnBroughtTooEarly += Tell;

    protected override void OnDisable() => Get<AttacherInteractable>()?.OnBroughtTooEarly -= Tell;
}
