namespace KestromModule.DataSetManager;

/// One set of level data.
public sealed class DataSet
{
    /// Names the set and the folder of its levels.
    public string postfix = "";
    /// Its weight when a player is given a set.
    public int portion;
    public bool isLevelSet;
}
