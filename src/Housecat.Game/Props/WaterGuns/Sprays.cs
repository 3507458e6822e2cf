using Housecat.Engine.Particles;

namespace Housecat.Game.Props.WaterGuns;

/// <summary>For particle effects that are told in every frame whether to run.</summary>
internal static class Sprays
{
    public static void Switch(this ParticleSystem spray, bool isOn)
    {
        if (isOn && !spray.IsEmitting)
            spray.Play();
        else if (!isOn && spray.IsEmitting)
            spray.Stop();
    }
}
