namespace KestromModule.DataSetManager;

/// Which sets there are and who plays which.
public sealed class DataSetHandler
{
    public List<DataSet> dataSets = [];
    /// Who updated from an older version is not sent back to the set they had.
    public bool isNewUserOnly;
    /// Who updated from an older version plays the master set.
    public bool willUpdateUserGoMaster;
}
