/// <summary>What a training yard has learned.</summary>
public class Window_BuildTrainResearchDone() : ResearchDoneWindow(TrainModel.Instance);
