/*
 * Init goes from the tag to the drive, from the drive to its content type, and from that to the
 * screen folder whose opening ends the task. Holograms are tracked for the drives in the meantime.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Attachers;
using Housecat.Game.Props.Computers;
using Housecat.Game.Props.Computers.Screens;

namespace Housecat.Game.Quests.Tasks.Devices;

/// <summary>Ends when the folder on the tagged flash drive is open on the computer's screen.</summary>
public sealed class TaskReadFlashDrive : QuestTask
{
    internal Type _driveTag;

    private readonly GrabHolograms _holograms = new();
    private SceneObject? _drive;
    private ScreenFolder? _folder;

    public override void Init()
    {
        base.Init();
        // Each drive with the tag gets holograms, but only the first one decides which folder is
        // wanted.
        var drives = SceneLookups.Tagged<ArticulationAttacher>([_driveTag], includeInactive: true).ToArray();
        _holograms.Track(drives);
        _drive = drives.FirstOrDefault()?.SceneObject;
        var content = _drive?.Get<FlashDrive>()?.SpecialContentType;
        // Hidden folders are searched too, and the first match wins. Without a match _folder stays
        // null, and no event is left to end the task.
        _folder = Array.Find(
            Scene.FindAll<ScreenFolder>(includeInactive: true),
            folder => folder.SpecialContentType == content
        );
    }

    /// <summary>Other drives don't help.</summary>
    public override bool IsMissing(SceneObject hinted) => hinted == _drive || hinted.Get<FlashDrive>() is null;

    protected override void ActivateTask()
    {
        _holograms.Listen();
        _folder?.OnOpened += ActionTaskEnd;
    }

    protected override void DeactivateTask()
    {
        _holograms.StopListening();
        _folder?.OnOpened -= ActionTaskEnd;
    }
}
