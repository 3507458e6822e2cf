using Housecat.Engine;
using Housecat.Publisher.Ads.Bidding;
using Housecat.Publisher.Ads.Mediation;
using Housecat.Publisher.Ads.Quality;
using Housecat.Publisher.Attribution;
using Housecat.Publisher.Platform.Desktop;

namespace Housecat.Publisher.Platform;

/// <summary>
/// Everything outside that the SDK drives. A platform that has more than a desktop sets these before start-up.
/// </summary>
public sealed class PublisherBackends
{
    public static PublisherBackends Current => Runtime.Current.State<PublisherBackends>();

    public IPlatformSide Platform { get; set; } = new DesktopPlatformSide();
    public IAdMediation Mediation { get; set; } = new AbsentMediation();
    public IAdBidding Bidding { get; set; } = new AbsentBidding();
    public IAdQuality AdQuality { get; set; } = new AbsentAdQuality();
    public IAttributionSdk Attribution { get; set; } = new AbsentAttribution();
}
