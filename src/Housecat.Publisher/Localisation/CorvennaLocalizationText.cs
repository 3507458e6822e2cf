using Housecat.Engine.Scenes;
using Housecat.Engine.UI;

namespace Housecat.Publisher.Localisation;

/// <summary>Shows a localised text in a label, which keeps its own when the key is unknown.</summary>
public sealed class CorvennaLocalizationText : Behaviour
{
    public string key = "";
    public TextTransformation textTransformation;

    /// <summary>When empty, the label on the same object.</summary>
    public Label? textComponent;

    public void UpdateText()
    {
        textComponent ??= SceneObject.Get<Label>();
        if (textComponent is null)
        {
            Log.Error("No Text component attached!!");
            return;
        }

        var text = CorvennaLocalization.GetLocalizedText(key);
        if (CorvennaLocalization.keyNotFound)
            text = textComponent.Text;

        textComponent.Text = textTransformation switch
        {
            TextTransformation.ToLower => text.ToLowerInvariant(),
            TextTransformation.ToUpper => text.ToUpperInvariant(),
            _ => text,
        };
    }

    protected override void OnStart() => UpdateText();
}

public enum TextTransformation
{
    AsIs,
    ToLower,
    ToUpper,
}
