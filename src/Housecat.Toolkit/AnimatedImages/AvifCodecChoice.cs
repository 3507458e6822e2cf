/*
 * Selects the decoder's codec; native code receives the number, so order matters.
 */
namespace Housecat.Toolkit.AnimatedImages;

public enum AvifCodecChoice
{
    AvifCodecChoiceAuto,
    AvifCodecChoiceAom,
    AvifCodecChoiceDav1D,
    AvifCodecChoiceLibgav1,
    AvifCodecChoiceRav1E,
    AvifCodecChoiceSvt,
    AvifCodecChoiceAvm,
}
