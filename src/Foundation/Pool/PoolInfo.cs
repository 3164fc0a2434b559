using KestromPlatform.Diagnostics;

namespace KestromModule.PexoPool;

public sealed partial class PoolManager
{
    /// <summary>One pool: a template and the copies made of it.</summary>
    public sealed class PoolInfo(PoolManager manager, string itemName, Node template)
    {
        public readonly string itemName = itemName;
        public readonly Node template = template;
        /// <summary>In the order of making.</summary>
        public readonly List<Recycler> pooledObjects = [];

        /// <summary>The first free copy, or a new one at the root of the scene.</summary>
        public Node GetObject(string name)
        {
            foreach (var free in pooledObjects)
                if (free.IsAlive && free.IsPrepared) return free.Node;

            // Copies that went with their parent would pile up here as long as the game runs.
            pooledObjects.RemoveAll(copy => !copy.IsAlive);
            Debugger.Debug($"<color=orange>GetObject:Instantiate: {template.Name}, {pooledObjects.Count}</color>");
            return Add(template.Copy(Scene.Current.Root), name, InstantiateReason.GetItem);
        }

        /// <summary>Makes a free copy ahead of time.</summary>
        public void WarmUp(string name)
        {
            var copy = template.Copy(manager.Node);
            copy.Name = name;
            Mark(copy).Release();
            Add(copy, name, InstantiateReason.WarmUp);
        }

        Node Add(Node copy, string name, InstantiateReason reason)
        {
            var marker = Mark(copy);
            marker.itemName = name;
            pooledObjects.Add(marker);
            foreach (var listener in manager.Listeners) listener.OnInstantiate(name, reason);
            return copy;
        }

        /// <summary>The builder of a template that was marked only when it was registered knows nothing of the mark.</summary>
        static Recycler Mark(Node copy) => copy.Get<Recycler>() ?? copy.Add<Recycler>();

        /// <summary>Destroys the free copies; true when none is left.</summary>
        public bool Clear() => Clear(keep: 0);

        /// <summary>Leaves as many copies as the settings want ready, copies in use included.</summary>
        public bool ClearWithoutWarmUpInfo() =>
            Clear(manager.PoolSetting.warmUpInfos.Find(info => info.itemName == itemName)?.count ?? 0);

        bool Clear(int keep)
        {
            var total = pooledObjects.Count;
            var dropped = 0;
            pooledObjects.RemoveAll(copy =>
            {
                if (keep > 0 && total - dropped <= keep) return false;
                if (copy.IsAlive && copy.State != RECYCLE_STATE.PREPARED) return false;
                if (copy.IsAlive) copy.Node.Destroy();
                dropped++;
                return true;
            });
            Debugger.Verbose($"PoolInfo.Clear :: {template.Name} : ({dropped} / {total})");
            return dropped == total;
        }
    }
}
