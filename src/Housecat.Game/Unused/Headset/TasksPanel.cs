using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Game.Unused.Headset;

/// <summary>A list that folds down to its first block. Its layout follows by itself, frame by frame.</summary>
public sealed class TasksPanel : Behaviour
{
    private const float BlockHeight = 100f;

    internal TaskBlockPanel[] taskBlocks = [];

    /// <summary>Seconds.</summary>
    internal float expandDuration = 0.3f;

    internal Button expandButton;
    internal Panel expandImageRT;

    /// <summary>Whether the next press expands.</summary>
    internal bool expand;

    public void Expand()
    {
        foreach (var block in taskBlocks.Skip(1))
        {
            if (expand)
                block.Appear();
            else
                block.Disappear();

            var panel = block.RectTransform;
            Tweens.Kill(panel);
            panel.TweenSizeDelta(panel.SizeDelta with { Y = expand ? BlockHeight : 0f }, expandDuration);
        }

        expand = !expand;
        TurnArrow();
    }

    protected override void OnWake()
    {
        expandButton.Clicked += Expand;
        TurnArrow();
    }

    private void TurnArrow() => expandImageRT.Transform.LocalEulerAngles = new(0f, 0f, expand ? 0f : 180f);
}
