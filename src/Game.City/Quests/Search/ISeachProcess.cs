/*
 * SearchProcessing calls Initialize once, Processing at intervals, and Release when it is
 * destroyed.
 */
namespace Game.GlobalComponent.Qwest;

public interface ISeachProcess
{
    void Initialize();
    void Processing();
    void Release();
}
