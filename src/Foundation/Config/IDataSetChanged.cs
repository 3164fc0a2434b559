using KestromModule.Wendrow;

namespace KestromModule.DataSetManager;

public interface IDataSetChanged : ISubjectEvent
{
    void OnDataSetChanged(DataSet dataSet);
}
