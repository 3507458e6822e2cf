// The tests share one display, with one keyboard focus and one pointer.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
