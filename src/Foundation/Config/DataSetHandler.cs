namespace KestromModule.DataSetManager;

/// <summary>Which sets there are and who plays which.</summary>
public sealed class DataSetHandler
{
    public List<DataSet> dataSets = [];
    /// <summary>Who updated from an older version is not sent back to the set they had.</summary>
    public bool isNewUserOnly;
    /// <summary>Who updated from an older version plays the master set.</summary>
    public bool willUpdateUserGoMaster;
}
