namespace Housecat.Publisher.Events;

/// <summary>The envelope of every event. Its members are the analytics service's keys, in their order.</summary>
internal sealed record CorvennaSendEventJson(
    int level,
    int stage,
    string context,
    string app_ver,
    string device,
    string device_id,
    string device_idfa,
    string device_os,
    string source,
    string campaign,
    string creative,
    string tracker,
    string external_device_id,
    string source_app_id,
    string placement,
    string ad_network,
    string network_placement_id,
    string init_app_ver,
    int init_ts,
    string bundle_id,
    int play_time,
    double revenue,
    string install_store,
    bool batch_mode
);
