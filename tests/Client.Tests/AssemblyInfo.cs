// The client's managers and tables are one per process, so its tests run one after another.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
