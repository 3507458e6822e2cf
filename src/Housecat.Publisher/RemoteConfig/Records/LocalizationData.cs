namespace Housecat.Publisher.RemoteConfig.Records;

/// <summary>One text in every language it has been translated into.</summary>
public sealed class LocalizationData
{
    /// <summary>The key it is looked up by.</summary>
    public string? code;
    public string? ar;
    public string? de;
    public string? en;
    public string? fr;
    public string? hi;
    public string? it;
    public string? jp;
    public string? ko;
    public string? pt;
    public string? ru;
    public string? sp;
    public string? tr;
    public string? zh;
}
