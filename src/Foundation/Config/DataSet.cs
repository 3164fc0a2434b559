namespace KestromModule.DataSetManager;

/// <summary>One set of level data.</summary>
public sealed class DataSet
{
    /// <summary>Names the set and the folder of its levels.</summary>
    public string postfix = "";
    /// <summary>Its weight when a player is given a set.</summary>
    public int portion;
    public bool isLevelSet;
}
