using Housecat.Engine.UI;

namespace Housecat.Game.Interaction.Prompts;

/// <summary>One row of a table of interaction icons.</summary>
public sealed record ImageByType(InteractImageType imageType, Sprite icon)
{
    public static Sprite? Find(ImageByType[] table, InteractImageType type)
    {
        foreach (var row in table)
            if (row.imageType == type)
                return row.icon;
        return null;
    }
}
