/*
 * Shows happiness for a set time and resets SocketAttachedSensor as the action begins, so the same
 * attachment isn't left to be answered again.
 */
using Housecat.Game.Characters.Anatomy.Actions;
using Housecat.Game.Characters.Anatomy.Faces;

namespace Housecat.Game.Characters.Granny.Glances;

/// <summary>Smiles at having something put on her.</summary>
public sealed class ReactToSocketAttachedSideAction : OneStepAction
{
    /// <summary>Seconds.</summary>
    internal float _emotionTimeout = 2f;

    protected override void OnActionBegin()
    {
        Feel(Emotions.Happy, _emotionTimeout);
        Module<SocketAttachedSensor>().ResetSensor();
    }
}
